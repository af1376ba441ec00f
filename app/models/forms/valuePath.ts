/** Values of a form. Nested fields have dotted paths such as "billingAddress.city". */
export type FormValues = Record<string, unknown>;

const isContainer = (value: unknown): value is FormValues =>
  typeof value === 'object' && value !== null;

const splitPath = (path: string): string[] => path.split(/[.[\]]+/).filter(Boolean);

export const getAtPath = (values: unknown, path: string): unknown => {
  let current = values;
  for (const step of splitPath(path)) {
    if (!isContainer(current)) {
      return undefined;
    }
    current = current[step];
  }
  return current;
};

const setSteps = (container: unknown, steps: string[], value: unknown): unknown => {
  const [step, ...rest] = steps;
  if (step === undefined) {
    return value;
  }
  const before = isContainer(container) ? container : {};
  const after = setSteps(before[step], rest, value);
  if (after === before[step] && step in before) {
    return container;
  }
  if (Array.isArray(before)) {
    return Object.assign([...before], { [step]: after });
  }
  return { ...before, [step]: after };
};

/** Returns a copy with the value at the path, or the same object if nothing changes. */
export const setAtPath = <Values extends FormValues>(
  values: Values,
  path: string,
  value: unknown,
): Values => setSteps(values, splitPath(path), value) as Values;

export const isDeepEqual = (first: unknown, second: unknown): boolean => {
  if (Object.is(first, second)) {
    return true;
  }
  if (!isContainer(first) || !isContainer(second)) {
    return false;
  }
  const prototype: unknown = Object.getPrototypeOf(first);
  const keys = Object.keys(first);
  const isReadable = keys.length > 0 || prototype === Object.prototype || Array.isArray(first);
  return (
    isReadable &&
    prototype === Object.getPrototypeOf(second) &&
    keys.length === Object.keys(second).length &&
    keys.every((key) => key in second && isDeepEqual(first[key], second[key]))
  );
};
