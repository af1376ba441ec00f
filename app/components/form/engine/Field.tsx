import {
  type ComponentType,
  type RefObject,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { View as FieldContainer } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { useStableCallback } from '#/components/page/useStableCallback';
import type { FieldName } from '#/models/forms/FormFields';
import { type FormValues, getAtPath } from '#/models/forms/valuePath';
import { type StateWithForms, touch } from '#/reducers/form';
import type { Focusable } from '../text/AccessibleTextInput';
import { memoizeByKey } from '../memoizeByKey';
import type { FieldError, FieldValidator } from '../validation/fieldValidator';
import { useFormScrollRef } from './FormScrollView';
import { revealField } from './revealField';
import { useFormController } from './withForm';

export interface FieldBinding {
  input: {
    name: string;
    value: unknown;
    onChange: (value: unknown) => void;
    onBlur: () => void;
    /**
     * Pass it to the element that can get the focus. A failed submission focuses the first invalid
     * field.
     */
    ref: RefObject<Focusable | null>;
  };
  meta: {
    error?: FieldError;
    touched: boolean;
    submitFailed: boolean;
  };
}

export interface FieldOptions {
  name: FieldName;
  validate?: FieldValidator | readonly FieldValidator[] | null;
  onChange?(value: unknown, previous: unknown): void;
  format?(value: unknown, name: string): unknown;
  normalize?(value: unknown, previous: unknown, values: FormValues): unknown;
}

interface Props<OwnProps extends object> extends FieldOptions {
  component: ComponentType<OwnProps & FieldBinding>;
  props: OwnProps;
}

const useRegistration = (name: string, validate: FieldOptions['validate']) => {
  const controller = useFormController();
  const scrollRef = useFormScrollRef();
  const ref = useRef<Focusable>(null);
  const containerRef = useRef<FieldContainer>(null);
  const check = useStableCallback<Parameters<FieldValidator>, ReturnType<FieldValidator>>(
    (...args) => {
      const validators = typeof validate === 'function' ? [validate] : (validate ?? []);
      for (const validator of validators) {
        const error = validator(...args);
        if (error) {
          return error;
        }
      }
      return undefined;
    },
  );
  useLayoutEffect(() => {
    const focus = () => {
      ref.current?.focus();
      // Browsers and phones scroll to a focused field, but not always to the error below it.
      revealField(containerRef.current, scrollRef?.current);
    };
    return controller.register({ name, validate: check, focus });
  }, [controller, name, check, scrollRef]);
  return { controller, ref, containerRef };
};

type Handler = (...args: unknown[]) => unknown;

/**
 * Replaces event handlers by stable ones, which call the latest handler. Otherwise the field's
 * component would render with its page, which creates new handlers each time.
 */
const useStableHandlers = <OwnProps extends object>(props: OwnProps): OwnProps => {
  const call = useStableCallback((name: string, args: unknown[]) =>
    (Reflect.get(props, name) as Handler | undefined)?.(...args),
  );
  const [getHandler] = useState(() =>
    memoizeByKey<Handler>(
      (name) =>
        (...args) =>
          call(name, args),
    ),
  );
  const stableHandlers = Object.entries(props)
    .filter(([name, value]) => /^on[A-Z]/.test(name) && typeof value === 'function')
    .map(([name]) => [name, getHandler(name)]);
  return { ...props, ...Object.fromEntries(stableHandlers) };
};

export const Field = <OwnProps extends object>({
  component: View,
  props,
  name,
  validate,
  onChange,
  format,
  normalize,
}: Props<OwnProps>) => {
  const { controller, ref, containerRef } = useRegistration(name, validate);
  const { form, store } = controller;
  const { value, error, touched, submitFailed } = useSelector((root: StateWithForms) => {
    const record = root.form[form];
    return {
      value: getAtPath(record?.values, name) ?? '',
      error: getAtPath(record?.syncErrors, name) as FieldError | undefined,
      touched: record?.touched[name] ?? false,
      submitFailed: record?.submitFailed ?? false,
    };
  }, shallowEqual);

  const change = useStableCallback((entered: unknown) => {
    const values = controller.getValues();
    const previous = getAtPath(values, name);
    const next = normalize ? normalize(entered, previous, values) : entered;
    controller.change(name, next);
    onChange?.(next, previous);
  });
  const displayedValue = format ? format(value, name) : value;
  const input = useMemo(
    () => ({
      name,
      value: displayedValue,
      onChange: change,
      onBlur: () => void store.dispatch(touch(form, name)),
      ref,
    }),
    [name, displayedValue, change, store, form, ref],
  );
  const meta = useMemo(() => ({ error, touched, submitFailed }), [error, touched, submitFailed]);
  return (
    <FieldContainer ref={containerRef}>
      <View {...useStableHandlers(props)} input={input} meta={meta} />
    </FieldContainer>
  );
};
