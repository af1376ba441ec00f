export const createAsyncActionType = <Name extends string>(name: Name) => {
  if (typeof name !== 'string') {
    console.warn(
      `Multiple async action middleware expected a string, instead recieved ${typeof name}`,
    );
  }
  return {
    PENDING: `${name}_PENDING`,
    SUCCESS: `${name}_SUCCESS`,
    ERROR: `${name}_ERROR`,
  } as const;
};

const actionTypes = { RETRIEVE_PNR_LIGHT: createAsyncActionType('RETRIEVE_PNR_LIGHT') };

export const getAllAsyncFailCodes = (): string[] =>
  Object.values(actionTypes).map(({ ERROR }) => ERROR);

export default actionTypes;
