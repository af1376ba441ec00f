import { ApiRepository } from '#/services/ApiRepository';
import { isRecord } from '#/services/http';
import type { AppThunk } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

const STATUS_OK = 200;

/** Has a mail sent by whose link the member's address is verified. Answers whether it is on its way. */
export const sendVerificationEmail =
  (): AppThunk<Promise<boolean>> => async (_dispatch, getState) => {
    const member = getMember(getState());
    if (!member) return false;
    const { firstName, email, gender } = member.passengerData;
    const answer = await ApiRepository.post({
      endpoint: 'UserProfileSendVerificationEmail',
      headers: { 'Content-Type': 'application/json' },
      params: {
        _meta: { class: 'UserProfileSendVerificationEmailRequest' },
        activeCardNo: member.ffNumber,
        firstName,
        emailAddress: email,
        gender,
      },
    });
    return isRecord(answer) && Number(answer.code) === STATUS_OK;
  };
