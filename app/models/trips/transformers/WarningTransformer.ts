/*
 * Reads the warnings under _warnings in a server response into plain records with three fields. A
 * response without warnings gives an empty array, so callers can loop over the result without a
 * check.
 */
import type { BaseModel } from '#/models/base/BaseModel';

import type { WarningRecord } from '../WarningCollectionUIModel';

export const WarningTransformer = {
  fromAPIModel: ({ code, msg, extraInfo }: WarningRecord): WarningRecord => ({
    code,
    msg,
    extraInfo,
  }),
};

export const WarningCollectionTransformer = {
  fromAPIModel: (warnings: BaseModel | undefined): WarningRecord[] =>
    (warnings?.get<WarningRecord[]>('_collection') ?? []).map(WarningTransformer.fromAPIModel),
};

export const readWarnings = (response: BaseModel): WarningRecord[] =>
  WarningCollectionTransformer.fromAPIModel(response.record('_warnings'));
