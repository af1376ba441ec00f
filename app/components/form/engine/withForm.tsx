/*
 * Binds a component to a form record in the Redux store. The options and props are merged first,
 * then the controller for the form's name is looked up; it goes to the fields through a context,
 * while its status and the actions reach the component as props. Layout effects dispatch the
 * initial values and attach the validators before the browser or device paints. Later changes come
 * back through the subscription to the controller.
 */
import {
  type ComponentType,
  createContext,
  useContext,
  useLayoutEffect,
  useMemo,
  useRef,
  useSyncExternalStore,
} from 'react';
import { useStore } from 'react-redux';
import type { Dispatch } from 'redux';
import { type FormValues, isDeepEqual } from '#/models/forms/valuePath';
import { usePreventDismiss } from '#/platform/navigation';
import { initialize, type StateWithForms } from '#/reducers/form';
import { useStableCallback } from '#/components/page/useStableCallback';
import type { FieldError } from '../validation/fieldValidator';
import { type FormController, type FormStatus, getFormController } from './FormController';

export interface FormOptions<Props = object> {
  form: string;
  initialValues?: FormValues | null;
  enableReinitialize?: boolean;
  destroyOnUnmount?: boolean;
  validate?(values: FormValues, props: Props): Readonly<Record<string, FieldError | undefined>>;
  isWarning?(error: unknown, values: FormValues): boolean;
  onSubmit?(values: FormValues, dispatch: Dispatch, props: Props): unknown;
  onSubmitSuccess?(values: FormValues, dispatch: Dispatch, props: Props): unknown;
}

export interface InjectedFormProps extends FormStatus {
  form: string;
  change: (field: string, value: unknown) => void;
  initialize: (values: FormValues) => void;
  handleSubmit: () => FormValues | undefined;
}

const FormContext = createContext<FormController | null>(null);

export const useFormController = (): FormController => {
  const controller = useContext(FormContext);
  if (!controller) {
    throw new Error('A field must be inside a component created with withForm');
  }
  return controller;
};

const useInitialValues = (
  { store, form }: FormController,
  initialValues: FormValues | null | undefined,
  reinitializes: boolean,
): void => {
  // Holds the last values that were considered, even if they weren't dispatched, so a new object
  // with equal content is ignored.
  const appliedValues = useRef<FormValues>(null);
  useLayoutEffect(() => {
    const isFirst = appliedValues.current === null;
    if (
      !initialValues ||
      (appliedValues.current && isDeepEqual(appliedValues.current, initialValues))
    ) {
      return;
    }
    appliedValues.current = initialValues;
    const initial = store.getState().form[form]?.initial ?? {};
    // Without reinitializing, only the first values count, and only if the record has no initial
    // ones: `{ city: 'A' }` is dispatched, a later `{ city: 'B' }` is not. With it, both are.
    if (reinitializes || (isFirst && Object.keys(initial).length === 0)) {
      store.dispatch(initialize(form, initialValues));
    }
  }, [store, form, initialValues, reinitializes]);
};

const useForm = <Props extends object>(
  options: FormOptions<Props>,
  props: Props,
): { controller: FormController; injected: InjectedFormProps } => {
  const store = useStore<StateWithForms>();
  const controller = getFormController(store, options.form);
  const { destroyOnUnmount = true } = options;
  // This comes before the effect that attaches the validators, and effects of one component run in
  // order, so the initial values are dispatched first at mount.
  useInitialValues(controller, options.initialValues, options.enableReinitialize ?? false);

  // The effect below depends on both callbacks. With a new identity at each render, it would
  // detach and attach again every time.
  const validate = useStableCallback(
    (values: FormValues) => options.validate?.(values, props) ?? {},
  );
  const isWarning = useStableCallback(
    (error: unknown, values: FormValues) => options.isWarning?.(error, values) ?? false,
  );
  useLayoutEffect(() => {
    const detach = controller.attach({ validate, isWarning }, store);
    // The cleanup also runs when a dependency changes, not just at unmount.
    return () => detach(!destroyOnUnmount);
  }, [controller, store, validate, isWarning, destroyOnUnmount]);

  // The callbacks run only if `submit` returns no errors, and `onSubmitSuccess` is skipped if
  // `onSubmit` throws. The errors are returned, so undefined tells the caller that the form was
  // submitted.
  const handleSubmit = useStableCallback(() => {
    const errors = controller.submit();
    if (!errors) {
      const values = controller.getValues();
      options.onSubmit?.(values, store.dispatch, props);
      options.onSubmitSuccess?.(values, store.dispatch, props);
    }
    return errors;
  });

  // React calls both functions without a receiver and compares snapshots by identity, so
  // `getStatus` must return the same object until the status changes.
  const status = useSyncExternalStore(controller.subscribe, controller.getStatus);
  usePreventDismiss(status.dirty && 'unsaved-changes');
  const injected = useMemo<InjectedFormProps>(
    () => ({
      ...status,
      form: options.form,
      change: controller.change,
      initialize: (values) => void store.dispatch(initialize(options.form, values)),
      handleSubmit,
    }),
    [status, options.form, store, controller, handleSubmit],
  );
  return { controller, injected };
};

/**
 * Connects a component to a form of the store. The fields inside it find the form through the
 * context. Options can also be passed as props, which take precedence.
 */
export const withForm =
  <Props extends object>(config: Partial<FormOptions<Props>> = {}) =>
  (
    View: ComponentType<Props & InjectedFormProps>,
  ): ComponentType<Props & Partial<FormOptions<Props>>> => {
    const Bound = (props: Props & Partial<FormOptions<Props>>) => {
      // The later spread wins: a `form` prop replaces the one in `config`, and so does an option
      // passed explicitly as undefined.
      const options = { form: '', ...config, ...props };
      // The injected props are spread last below, so a prop of the same name from the parent
      // doesn't reach the view.
      const { controller, injected } = useForm<Props>(options, props);
      return (
        <FormContext value={controller}>
          <View {...props} {...injected} />
        </FormContext>
      );
    };
    Bound.displayName = `withForm(${View.displayName ?? View.name})`;
    return Bound;
  };
