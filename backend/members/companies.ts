export interface Company {
  /** Travelers enter this number when they book. It is also the file name of the company's logo. */
  number: string;
  /** Without a name, the app shows a generic greeting. */
  name?: string;
}

export const COMPANIES: Company[] = [
  { number: '204518', name: 'Cobre Alto' },
  { number: '204519' },
];

export const findCompany = (number: string): Company | undefined =>
  COMPANIES.find((company) => company.number === number);

export const companyRecords = ({ number, name }: Company) => ({
  clid: {
    _meta: { class: 'Clid' },
    applyCorporateBenefit: true,
    companyCode: `QV${number}`,
    companyNumber: number,
    isPreferentBag: true,
    message: '',
    b2BMessage: 'PRIORITY_BOARDING',
    b2BCompanyBrand: name ? 'PERSONALIZED' : '',
    b2BGenericMessage: name ? '' : 'GENERIC',
    b2bCompanyName: name ?? 'NULL',
  },
  corporateRecognition: {
    _meta: { class: 'CorporateRecognition' },
    spid: number,
    corporateMessage: name ? 'PERSONALIZED' : 'GENERIC',
    logo: name ? `${number}.png` : '',
    companyName: name ?? '',
    preferredSeat: true,
    b2b2Messaging: 'PRIORITY_BOARDING',
    b2b2Cobranding: name ? 'PERSONALIZED' : '',
    b2b2Generic: name ? '' : 'GENERIC',
    b2b2CompanyName: name ?? 'NULL',
  },
});
