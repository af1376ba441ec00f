import { expect, test } from './journey';
import { findNativeModules, type Home } from './phone/nativeModules';
import { type Phone, type Platform, switchOn } from './phone/phone';
import { words } from './words';

const say = words.es;

const oneOf = (...texts: string[]) => new RegExp(`^(${texts.join('|')})$`);

const goThroughStart = async (phone: Phone) => {
  await phone.press(say.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);
  await phone.press(say.NATIVE_PRIVACY_POLICY_ACCEPT_TITLE);
  await phone.press(say.NATIVE_TERMS_AND_CONDITIONS_ACCEPT_TITLE);
  await phone.press(say.NATIVE_PRIVACY_POLICY_UPDATED_MODAL_ACCEPT);
  // The introduction comes before the welcome if it is there by now.
  const guest = say.NATIVE_WELCOMELOGIN_CONTINUE;
  while ((await phone.press(oneOf(say.NATIVE_ONBOARDING_BUTTON_SKIP, guest))) !== guest);
};

const addTrip = async (phone: Phone, code: string) => {
  await phone.press(say.NATIVE_TAB_LABEL_MY_TRIPS);
  await phone.press(say.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
  await phone.type(say.NATIVE_COMP_FLIGHTSEARCHFORM_LABEL_RESERVATION_CODE, code);
  await phone.type(say.NATIVE_COMP_FLIGHTSEARCHFORM_SURNAME, 'Rivera');
  await phone.press(say.NATIVE_MY_TRIPS_ADD_TRIP_TITLE);
  await phone.see(`#${code}`);
};

for (const platform of ['android', 'ios'] satisfies Platform[]) {
  test(`from a new phone to a boarding pass on ${platform}`, async ({ airline: { port } }) => {
    const { buildPhoneCode } = await import('../scripts/setup.mjs');
    const code = buildPhoneCode(platform);
    for (const home of ['a build', 'Expo Go'] satisfies Home[]) {
      await test.step(`with the native modules of ${home}`, async () => {
        const modules = findNativeModules(platform, home);
        const phone = switchOn({ platform, code, port, modules });
        await goThroughStart(phone);
        await addTrip(phone, 'ABORDA');
        await phone.press(say.NATIVE_TAB_LABEL_HOME);
        await phone.press(
          oneOf(say.NATIVE_HOME_VIEW_BOARDING_PASS, say.NATIVE_HOME_VIEW_VIEW_STANDBY_TAP),
        );
        await phone.see(say.NATIVE_SHARE);
        phone.switchOff();
        expect(phone.failures).toEqual([]);
        expect([...phone.hosts]).toEqual(['localhost']);
      });
    }
  });
}
