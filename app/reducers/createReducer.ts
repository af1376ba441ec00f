import type { UnknownAction } from 'redux';

/** An action as a reducer sees it: its type, and fields that it may or may not have. */
export type PlainAction = UnknownAction;

/** A plain action that is known to have these fields. */
export type ActionWith<Fields> = PlainAction & Fields;

/** Declared as a method, so that each handler may name the fields of the action it stands under. */
interface Handler<State> {
  handle(state: State, action: PlainAction): State;
}

type Handlers<State> = Record<string, Handler<State>['handle']>;

export type SliceReducer<State> = (state: State | undefined, action: PlainAction) => State;

/** A slice reducer from its initial value and a table of handlers by action type. */
export const createReducer =
  <State>(initialState: State, handlers: Handlers<State>): SliceReducer<State> =>
  (state = initialState, action) =>
    Object.hasOwn(handlers, action.type) ? handlers[action.type](state, action) : state;
