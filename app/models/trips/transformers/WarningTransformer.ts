import type { BaseModel } from '#/models/base/BaseModel';

import type { WarningRecord } from '../WarningCollectionUIModel';

export const WarningTransformer = {
  fromAPIModel: ({ code, msg, extraInfo }: WarningRecord): WarningRecord => ({
    code,
    msg,
    extraInfo,
  }),
};

/** Reads the `_warnings` of an answer. */
export const WarningCollectionTransformer = {
  fromAPIModel: (warnings: BaseModel | undefined): WarningRecord[] =>
    (warnings?.get<WarningRecord[]>('_collection') ?? []).map(WarningTransformer.fromAPIModel),
};

/** The warnings of an answer: an empty list when it has none. */
export const readWarnings = (answer: BaseModel): WarningRecord[] =>
  WarningCollectionTransformer.fromAPIModel(answer.record('_warnings'));
