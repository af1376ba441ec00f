/** The server sends the text as `msg`. In a stored warning it is `message`. */
export interface WarningRecord {
  code?: string | number;
  msg?: string;
  message?: string;
  extraInfo?: unknown;
}

export class WarningUIModel {
  readonly code?: string | number;
  readonly message?: string;
  readonly extraInfo?: unknown;

  constructor({ code, msg, message = msg, extraInfo }: WarningRecord) {
    this.code = code;
    this.message = message;
    this.extraInfo = extraInfo;
  }
}

export class WarningCollectionUIModel {
  readonly collection: readonly WarningUIModel[];

  constructor(warnings: readonly WarningRecord[] | null = []) {
    this.collection = (warnings ?? []).map((warning) => new WarningUIModel(warning));
  }
}

export const toWarnings = (
  warnings: readonly WarningRecord[] | null | undefined,
): WarningCollectionUIModel | undefined =>
  warnings?.length ? new WarningCollectionUIModel(warnings) : undefined;
