export { PartnerCheckIn } from './PartnerCheckIn';
export { getPartnerNotice } from './partnerNotice';
