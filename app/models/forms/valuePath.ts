/** Values of a form: nested records, addressed by dotted paths such as "billingAddress.city". */
export type FormValues = Record<string, unknown>;

const isContainer = (value: unknown): value is FormValues =>
  typeof value === 'object' && value !== null;

const splitPath = (path: string): string[] => path.split(/[.[\]]+/).filter(Boolean);

/** The value at a path, or nothing when a step of it is missing. */
export const getAtPath = (values: unknown, path: string): unknown => {
  let found = values;
  for (const step of splitPath(path)) {
    if (!isContainer(found)) {
      return undefined;
    }
    found = found[step];
  }
  return found;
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

/** A copy with the value at the path; the same record when nothing changes. */
export const setAtPath = <Values extends FormValues>(
  values: Values,
  path: string,
  value: unknown,
): Values => setSteps(values, splitPath(path), value) as Values;

/** Whether two values hold the same data. What shows none of it, as functions and dates do, counts only as itself. */
export const isDeepEqual = (one: unknown, other: unknown): boolean => {
  if (Object.is(one, other)) {
    return true;
  }
  if (!isContainer(one) || !isContainer(other)) {
    return false;
  }
  const prototype: unknown = Object.getPrototypeOf(one);
  const keys = Object.keys(one);
  const isReadable = keys.length > 0 || prototype === Object.prototype || Array.isArray(one);
  return (
    isReadable &&
    prototype === Object.getPrototypeOf(other) &&
    keys.length === Object.keys(other).length &&
    keys.every((key) => key in other && isDeepEqual(one[key], other[key]))
  );
};
