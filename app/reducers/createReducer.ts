import type { UnknownAction } from 'redux';

/** An action as a reducer sees it: its type, and fields that it may or may not have. */
export type PlainAction = UnknownAction;

/** A plain action that is known to have these fields. Whoever dispatches it is held to them. */
export type ActionWith<Fields> = PlainAction & Fields;

/** Declared as a method, so that each handler may name the fields of the action it stands under. */
interface Handler<State> {
  handle(state: State, action: PlainAction): State;
}

type Handlers<State> = Record<string, Handler<State>['handle']>;

interface SliceReducer<State, Table = unknown> {
  (state: State | undefined, action: PlainAction): State;
  readonly handlers: Table;
}

type Handled<Slice> = Slice extends { readonly handlers: infer Table } ? Table : never;

/** The handlers of several slices. */
export type HandlerTables<Slices> = { [Name in keyof Slices]: Handled<Slices[Name]> }[keyof Slices];

/** Whatever has a name of its own, without what any name may stand for. */
type Named<Value> = {
  [
    Name in keyof Value as string extends Name ? never : number extends Name ? never : Name
  ]: Value[Name];
};

type Reader<Table, Type> = Type extends keyof Named<Table>
  ? Named<Table>[Type] extends (state: never, action: infer Action) => unknown
    ? (fields: Named<Action>) => void
    : never
  : never;

/** What all these tables together read from an action of this type. */
export type FieldsForHandlers<Tables, Type extends string> = (
  Tables extends unknown ? Reader<Tables, Type> : never
) extends (fields: infer Fields) => void
  ? Fields
  : never;

/** A slice reducer from its initial value and a table of handlers by action type. */
export const createReducer =
  <State>() =>
  <Table extends Handlers<State>>(
    initialState: State,
    handlers: Table,
  ): SliceReducer<State, Table> =>
    Object.assign(
      (state: State | undefined = initialState, action: PlainAction): State =>
        Object.hasOwn(handlers, action.type) ? handlers[action.type]!(state, action) : state,
      { handlers },
    );
