/** On phones, a press of a button doesn't take the focus from a field before it ends. */
export const useValueAfterPress = <Value>(value: Value): Value => value;
