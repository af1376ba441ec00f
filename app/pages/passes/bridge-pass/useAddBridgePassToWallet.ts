import { useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { BridgePass } from '#/models/trips/bridgePasses';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { wallet } from '#/platform/wallet';
import { getDataZIV } from '#/services/api/partnerServices';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { getHasBridgePassInWallet } from '#/store/walletFlags';

import { useAppleWallet } from '../shared/useAppleWallet';
import { getDataToSend, getDataToTrack, getStatus } from './walletRequest';

interface Options {
  pass: BridgePass;
  pnr?: PNRUIModel | null;
  onFailure: () => void;
}

export const useAddBridgePassToWallet = ({ pass, pnr, onFailure }: Options) => {
  const dispatch = useDispatch<AppDispatch>();
  const { language } = useConfig();
  const isOffered = useSelector(getHasBridgePassInWallet);
  const hasWallet = useAppleWallet();
  const files = useRef<Record<string, string>>({});
  const request = pnr && getDataToSend(pnr, pass, language);
  if (!isOffered || !hasWallet || !pnr || !request) return undefined;
  return async () => {
    try {
      let file = files.current[pass.qrCode];
      if (!file) {
        file = files.current[pass.qrCode] = (await getDataZIV(request, getStatus(pnr))).data;
        dispatch(TrackingActions.trackEventAppleWallet(getDataToTrack(pnr)));
      }
      return await wallet.addPass(file);
    } catch (error) {
      dispatch(TrackingActions.trackEventAppleWallet());
      onFailure();
      throw error;
    }
  };
};
