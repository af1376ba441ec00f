import { getAge } from '#/models/person/getAge';
import { externalServices } from '#/platform/external-services';

const NO_MEMBER = 'No FF';

interface Member {
  ffNumber?: number | string | null;
  dateOfBirth?: string | null;
  tier?: string;
  hasCobrandAssociated?: boolean;
  activeNotification?: boolean;
  gender?: string;
}

export const yesOrNo = (isYes: boolean) => (isYes ? 'Yes' : 'No');

export const setUserProperties = async ({
  ffNumber,
  dateOfBirth,
  tier = NO_MEMBER,
  hasCobrandAssociated = false,
  activeNotification = true,
  gender = NO_MEMBER,
}: Member = {}): Promise<void> => {
  try {
    await externalServices.analytics.setUserId(ffNumber ? String(ffNumber) : null);
    await externalServices.analytics.setUserProperties({
      userAge: String(getAge(dateOfBirth) ?? NO_MEMBER),
      userType: tier,
      cobrand: yesOrNo(hasCobrandAssociated),
      activeNotification: yesOrNo(activeNotification),
      userGender: gender,
    });
  } catch {}
};
