import type { UnknownAction } from 'redux';

export type PlainAction = UnknownAction;

/**
 * An action with these fields. Each handler names the fields that it reads, and its dispatchers
 * must provide them.
 */
export type ActionWith<Fields> = PlainAction & Fields;

/**
 * Declared as a method, because TypeScript checks the parameters of methods less strictly: each
 * handler may name the fields of its own action.
 */
interface Handler<State> {
  handle(state: State, action: PlainAction): State;
}

type Handlers<State> = Record<string, Handler<State>['handle']>;

interface SliceReducer<State, Table = unknown> {
  (state: State | undefined, action: PlainAction): State;
  readonly handlers: Table;
}

type HandlersOf<Slice> = Slice extends { readonly handlers: infer Table } ? Table : never;

export type HandlerTables<Slices> = {
  [Name in keyof Slices]: HandlersOf<Slices[Name]>;
}[keyof Slices];

/** Omits index signatures, so that only declared names remain. */
type DeclaredFields<Value> = {
  [
    Name in keyof Value as string extends Name ? never : number extends Name ? never : Name
  ]: Value[Name];
};

type FieldsConsumer<Table, Type> = Type extends keyof DeclaredFields<Table>
  ? DeclaredFields<Table>[Type] extends (state: never, action: infer Action) => unknown
    ? (fields: DeclaredFields<Action>) => void
    : never
  : never;

/** The fields that the handlers in all these tables read from an action of this type. */
export type FieldsForHandlers<Tables, Type extends string> = (
  Tables extends unknown ? FieldsConsumer<Tables, Type> : never
) extends (fields: infer Fields) => void
  ? Fields
  : never;

/**
 * Creates a slice reducer from a table of handlers by action type. The first call only sets the
 * type of the state, so that TypeScript can infer the type of the table.
 */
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
