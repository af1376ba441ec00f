import { type ActionWith, createReducer } from './createReducer';

export const InboxActionTypes = { SET_INBOX_MESSAGES: 'SET_INBOX_MESSAGES' } as const;

interface InboxMessage {
  read?: boolean;
  archived?: boolean;
  [field: string]: unknown;
}

type InboxState = InboxMessage[];

export default createReducer<InboxState>()([], {
  [InboxActionTypes.SET_INBOX_MESSAGES]: (
    _state,
    { payload }: ActionWith<{ payload: InboxMessage[] }>,
  ) => payload,
});
