import { ApiRepository } from '#/services/ApiRepository';
import { isRecord } from '#/services/http';
import type { AppThunk } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

const STATUS_OK = 200;

export const sendVerificationEmail =
  (): AppThunk<Promise<boolean>> => async (_dispatch, getState) => {
    const member = getMember(getState());
    if (!member) return false;
    const { firstName, email, gender } = member.passengerData;
    const response = await ApiRepository.post({
      endpoint: 'UserProfileSendVerificationEmail',
      headers: { 'Content-Type': 'application/json' },
      params: {
        _meta: { class: 'UserProfileSendVerificationEmailRequest' },
        activeCardNo: member.ffNumber,
        firstName,
        emailAddress: email,
        gender,
      },
    });
    return isRecord(response) && Number(response.code) === STATUS_OK;
  };
