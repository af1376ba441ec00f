export { SendByMail } from './SendByMail';
