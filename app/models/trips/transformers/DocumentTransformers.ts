/*
 * Converts a traveler's document data between server records and UI data: travel document, visa,
 * resident card, SSR remarks and the Timatic check. Remarks and travel documents are written from
 * UI models that go through expectModel first; the Timatic, visa and resident card writers take
 * plain objects and are spelled toApiModel. Timatic country entries pass through a chain of small
 * readers, from the list to the entry to its sections. The Timatic and visa writers send fewer
 * fields than their readers take in.
 */
import type { BaseModel } from '#/models/base/BaseModel';

import { SSRRemarksUIModel, type SSRRemarksRecord } from '../SSRRemarksUIModel';
import { TravelerDocumentUIModel, type TravelerDocumentRecord } from '../TravelerDocumentUIModel';
import { expectModel } from './expectModel';
import { readFields } from './readFields';

export const SSRRemarksTransformer = {
  fromAPIModel: (record: BaseModel): SSRRemarksRecord =>
    readFields<SSRRemarksRecord>(record, ['ssrCodes']),

  toAPIModel: (remarks: SSRRemarksUIModel) => {
    expectModel(remarks, SSRRemarksUIModel, 'Expecting a SSRRemarks ui model.');
    return { _meta: { class: 'SSRRemarks' }, ssrCodes: remarks.ssrCodes };
  },
};

/**
 * The same five fields go both ways, so a new one has to be added to the reader and to the writer.
 */
export const TravelerDocumentTransformer = {
  fromAPIModel: (record: BaseModel): TravelerDocumentRecord =>
    readFields<TravelerDocumentRecord>(record, [
      'documentNumber',
      'expirationDate',
      'issuingCountry',
      'nationality',
      'passportScanned',
    ]),

  toAPIModel: (document: TravelerDocumentUIModel) => {
    expectModel(document, TravelerDocumentUIModel, 'Expecting a TravelerDocument UI model.');
    const { documentNumber, expirationDate, issuingCountry, nationality, passportScanned } =
      document;
    return {
      _meta: { class: 'TravelerDocument' },
      documentNumber,
      expirationDate,
      issuingCountry,
      nationality,
      passportScanned,
    };
  },
};

export interface TimaticCountryInfo {
  countryName?: string;
  countryCode?: string;
  timaticStatus?: string;
  timaticSectionInfoList?: unknown[];
}

/**
 * Hands the list on uncopied, so the result shares the array with the entry it came from;
 * undefined stays undefined.
 */
export const TimaticSectionInfoCollectionTransformer = {
  fromAPIModel: (sections: unknown[] | undefined) => sections,
};

/**
 * Takes plain data, not a BaseModel, because TimaticInfoTransformer fetches the list with get and
 * not as records. Fields other than these four are dropped.
 */
export const TimaticCountryInfoTransformer = {
  fromAPIModel: (entry: TimaticCountryInfo): TimaticCountryInfo => ({
    countryName: entry.countryName,
    countryCode: entry.countryCode,
    timaticStatus: entry.timaticStatus,
    timaticSectionInfoList: TimaticSectionInfoCollectionTransformer.fromAPIModel(
      entry.timaticSectionInfoList,
    ),
  }),
};

export const TimaticCountryInfoCollectionTransformer = {
  // Anything but an array, such as undefined or a single object, gives an empty list.
  fromAPIModel: (entries: unknown): TimaticCountryInfo[] =>
    Array.isArray(entries) ? entries.map(TimaticCountryInfoTransformer.fromAPIModel) : [],
};

/** The result of the document check (Timatic), and the traveler's answers to it. */
export interface TimaticInfo {
  status?: string;
  stayType?: string;
  documentType?: string | number;
  residencyDocumentType?: string | number | null;
  residencyCountry?: string;
  returnDate?: string;
  visaRequired?: boolean;
  visaVerified?: boolean;
  eTA?: boolean;
  TimaticCountryInfo?: TimaticCountryInfo[];
}

export const TimaticInfoTransformer = {
  fromAPIModel: (record: BaseModel): TimaticInfo => ({
    ...readFields<TimaticInfo>(record, [
      'status',
      'stayType',
      'documentType',
      'residencyDocumentType',
      'residencyCountry',
      'returnDate',
      'visaRequired',
      'visaVerified',
      'eTA',
    ]),
    TimaticCountryInfo: TimaticCountryInfoCollectionTransformer.fromAPIModel(
      record.get('TimaticCountryInfo'),
    ),
  }),

  // Sends the traveler's answers but not the outcome of the check: status, visaRequired and the
  // country list stay behind. eTA goes out only when it is truthy, so false is left out.
  toApiModel: (info: TimaticInfo) => ({
    _meta: { class: 'TimaticInfo' },
    stayType: info.stayType,
    documentType: toWholeNumber(info.documentType),
    residencyDocumentType: toWholeNumber(info.residencyDocumentType),
    residencyCountry: info.residencyCountry,
    returnDate: info.returnDate,
    visaVerified: info.visaVerified,
    ...(info.eTA && { eTA: info.eTA }),
  }),
};

/**
 * Gives the leading integer of the value, or null if there is none: '12' gives 12 and '3.7' gives
 * 3. A missing value becomes the text 'undefined' or 'null', which parses to NaN and ends as null.
 * 0 stays 0, because the test is for NaN and not for a falsy value.
 */
function toWholeNumber(value: string | number | null | undefined): number | null {
  const number = parseInt(String(value), 10);
  return Number.isNaN(number) ? null : number;
}

export interface VisaInfo {
  type?: string;
  number?: string;
  issueDate?: string;
  expirationDate?: string;
  issueCity?: string;
  applicableCountryCode?: string;
  birthPlace?: string;
}

export const VisaInfoTransformer = {
  fromAPIModel: (record: BaseModel): VisaInfo =>
    readFields<VisaInfo>(record, [
      'type',
      'number',
      'issueDate',
      'expirationDate',
      'issueCity',
      'applicableCountryCode',
      'birthPlace',
    ]),

  // The fields type and issueDate are read but not sent back.
  toApiModel: ({
    number,
    expirationDate,
    issueCity,
    applicableCountryCode,
    birthPlace,
  }: VisaInfo) => ({
    _meta: { class: 'VisaInfo' },
    number,
    expirationDate,
    issueCity,
    applicableCountryCode,
    birthPlace,
  }),
};

export interface PermanentResidentCardInfo {
  applicableCountryCode?: string;
  issueCountry?: string;
  expirationDate?: string;
  numberDocument?: string;
  birthPlace?: string;
}

export const PermanentResidentCardInfoTransformer = {
  fromAPIModel: (record: BaseModel): PermanentResidentCardInfo =>
    readFields<PermanentResidentCardInfo>(record, [
      'applicableCountryCode',
      'issueCountry',
      'expirationDate',
      'numberDocument',
      'birthPlace',
    ]),

  // Sends back all the fields that are read. The class name here starts with a small letter,
  // unlike 'VisaInfo' above.
  toApiModel: ({
    applicableCountryCode,
    issueCountry,
    expirationDate,
    numberDocument,
    birthPlace,
  }: PermanentResidentCardInfo) => ({
    _meta: { class: 'permanentResidentCardInfo' },
    applicableCountryCode,
    issueCountry,
    expirationDate,
    numberDocument,
    birthPlace,
  }),
};
