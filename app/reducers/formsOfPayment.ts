import { FormOfPaymentCollectionUIModel } from '#/models/cart/formsOfPayment';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

interface FormsOfPaymentState {
  loadingFormsOfPayment: boolean;
  formOfPaymentCollection: FormOfPaymentCollectionUIModel;
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_FORMS_OF_PAYMENT;

export default createReducer<FormsOfPaymentState>()(
  {
    loadingFormsOfPayment: false,
    formOfPaymentCollection: new FormOfPaymentCollectionUIModel(),
  },
  {
    [START]: (state) => ({ ...state, loadingFormsOfPayment: true }),
    [SUCCESS]: (_state, { result }: ActionWith<{ result: FormOfPaymentCollectionUIModel }>) => ({
      loadingFormsOfPayment: false,
      formOfPaymentCollection: result,
    }),
    [FAIL]: (state) => ({ ...state, loadingFormsOfPayment: false }),
  },
);
