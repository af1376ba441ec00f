import { getDeviceTime } from '#/platform/clock';

import { type ActionWith, createReducer } from './createReducer';

const CONNECTION_CHANGE = 'CONNECTION_CHANGE';

interface NetworkState {
  isConnected: boolean;
  lastConnectionDate?: Date;
}

export const connectionChange = (isConnected: boolean) => ({
  type: CONNECTION_CHANGE,
  isConnected,
});

export default createReducer<NetworkState>()(
  { isConnected: true },
  {
    [CONNECTION_CHANGE]: (_state, { isConnected }: ActionWith<{ isConnected: boolean }>) => ({
      isConnected,
      lastConnectionDate: new Date(getDeviceTime()),
    }),
  },
);
