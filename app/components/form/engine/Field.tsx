import {
  type ComponentType,
  type RefObject,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { View as Place } from 'react-native';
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

/** What a field's component gets of the form. */
export interface FieldBinding {
  input: {
    name: string;
    value: unknown;
    onChange: (value: unknown) => void;
    onBlur: () => void;
    /** Give it to what can take the focus, so that a refused submission can lead there. */
    ref: RefObject<Focusable | null>;
  };
  meta: {
    error?: FieldError;
    touched: boolean;
    submitFailed: boolean;
    valid: boolean;
  };
}

export interface FieldOptions {
  name: FieldName;
  validate?: FieldValidator | readonly FieldValidator[] | null;
  onChange?(value: unknown, former: unknown): void;
  /** From the form's value to the one the component gets. */
  format?(value: unknown, name: string): unknown;
  /** From the component's value to the form's. */
  normalize?(value: unknown, previous: unknown, values: FormValues): unknown;
}

interface Props<Own extends object> extends FieldOptions {
  component: ComponentType<Own & FieldBinding>;
  props: Own;
}

const useRegistration = (name: string, validate: FieldOptions['validate']) => {
  const controller = useFormController();
  const scroller = useFormScrollRef();
  const ref = useRef<Focusable>(null);
  const place = useRef<Place>(null);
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
      // Browsers and phones show a field in focus, and not always the error below it.
      revealField(place.current, scroller?.current);
    };
    return controller.register({ name, validate: check, focus });
  }, [controller, name, check, scroller]);
  return { controller, ref, place };
};

type Handler = (...args: unknown[]) => unknown;

/**
 * Pages make their handlers anew at each render. These stay the same and call the latest, so that the field's
 * component sees that nothing has changed.
 */
const useStableHandlers = <Own extends object>(props: Own): Own => {
  const call = useStableCallback((name: string, args: unknown[]) =>
    (Reflect.get(props, name) as Handler | undefined)?.(...args),
  );
  const [handlerOf] = useState(() =>
    memoizeByKey<Handler>(
      (name) =>
        (...args) =>
          call(name, args),
    ),
  );
  const steady = Object.entries(props)
    .filter(([name, value]) => /^on[A-Z]/.test(name) && typeof value === 'function')
    .map(([name]) => [name, handlerOf(name)]);
  return { ...props, ...Object.fromEntries(steady) };
};

/** One field of the enclosing form. Its component renders again only when its own value, error or state changes. */
export const Field = <Own extends object>({
  component: View,
  props,
  name,
  validate,
  onChange,
  format,
  normalize,
}: Props<Own>) => {
  const { controller, ref, place } = useRegistration(name, validate);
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

  const change = useStableCallback((typed: unknown) => {
    const values = controller.getValues();
    const former = getAtPath(values, name);
    const next = normalize ? normalize(typed, former, values) : typed;
    controller.change(name, next);
    onChange?.(next, former);
  });
  const shown = format ? format(value, name) : value;
  const input = useMemo(
    () => ({
      name,
      value: shown,
      onChange: change,
      onBlur: () => void store.dispatch(touch(form, name)),
      ref,
    }),
    [name, shown, change, store, form, ref],
  );
  const meta = useMemo(
    () => ({ error, touched, submitFailed, valid: !error }),
    [error, touched, submitFailed],
  );
  return (
    <Place ref={place}>
      <View {...useStableHandlers(props)} input={input} meta={meta} />
    </Place>
  );
};
