import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openWelcome, signIn } from './firstStart';
import { expect, test } from './journey';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

/** The English market is that of the United States, where one insurance covers everybody. */
const markets = {
  es: {
    currency: 'MXN',
    totals: { bag: '900', insured: '900', carbon: '990', one: '945', covers: '1,545' },
    priority: '180',
    thirdBag: '1,250',
    names: { carbon: 'Compensa tu huella', priority: 'Abordaje prioritario' },
  },
  en: {
    currency: 'USD',
    totals: { bag: '50', insured: '92', carbon: '98', one: '95', covers: '95' },
    priority: '10',
    thirdBag: '69',
    names: { carbon: 'Offset your carbon', priority: 'Priority boarding' },
  },
};

for (const language of ['es', 'en'] as const) {
  const texts = translations[language];
  const { currency, totals, priority, thirdBag, names } = markets[language];

  const openFlow = async (page: Page, flow: string) => {
    await page.evaluate("NavigationService.showModal({ screen: 'PAGE_LIST' })");
    await pressButton(page, `Flow ${flow}`);
  };
  const start = async (page: Page, flow: string) => {
    await page.goto('/');
    await expect(page.getByRole('button').first()).toBeVisible();
    await openFlow(page, flow);
  };
  /** The first price of a page is that of the cart. The checkout tells the cents too. */
  const expectTotal = (page: Page, total: string) =>
    expect(page.getByText(new RegExp(`^\\$${total}(\\.00)?\\s${currency}`)).first()).toBeVisible();
  const add = (page: Page, name: string) =>
    pressButton(page, new RegExp(`^${texts.NATIVE_ANCILLARIES_ADD}: ${name}`));
  /** For the last traveller, past the free bags that others have left. */
  const takeBag = async (page: Page, name: RegExp) => {
    await page.getByRole('checkbox', { name }).last().click();
    await expectNoAccessibilityViolations(page);
    await pressButton(page, texts.NATIVE_BENEFIT_NOT_NOW);
  };
  const goOn = (page: Page) => pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);

  test.describe(`bags and extras in ${language}`, () => {
    test.use({ language });

    test('everything costs what is shown, from the first bag to the checkout', async ({ page }) => {
      await start(page, 'CHECKIN_BAGGAGE');
      // A bag for Luis, though Ana has free ones left, and then one of her card and one of her tier.
      await takeBag(page, /^2(da|nd) /);
      await expectTotal(page, totals.bag);
      for (const used of [1, 2]) {
        await page.getByRole('button', { name: texts.NATIVE_BENEFIT_REDEEM }).first().click();
        // Both can be had: she chooses the first, and the other is left.
        if (used === 1) {
          await page.getByRole('radio').first().click();
          await pressButton(page, texts.NATIVE_BENEFIT_REDEEM);
        }
        await expect(page.getByText(texts.NATIVE_YOU_HAVE_A_CARD_BENEFIT)).toHaveCount(used);
      }
      await expectTotal(page, totals.bag);
      await expectNoAccessibilityViolations(page);
      await goOn(page);

      if (language === 'en') {
        await page
          .getByRole('radio', { name: texts.NATIVE_BOOKING_TRAVELER_INSURANCE_ADDED })
          .click();
        await expectNoAccessibilityViolations(page);
        await goOn(page);
      }
      await expectTotal(page, totals.insured);
      await add(page, names.carbon);
      await expectTotal(page, totals.carbon);
      await page.getByRole('checkbox', { name: 'Luis Rivera' }).click();
      await expectTotal(page, totals.one);

      if (language === 'es') {
        await add(page, texts.NATIVE_EXTRAS_PI_TITLE);
        await page.getByRole('checkbox', { name: texts.NATIVE_PI_ALL_COVERS }).first().click();
        await expectTotal(page, '600');
        await expectNoAccessibilityViolations(page);
        await pressButton(page, texts.NATIVE_BUTTON_SAVE);
      }
      await expectTotal(page, totals.covers);
      await expectNoAccessibilityViolations(page);
      await goOn(page);
      await expect(page.getByText(texts.NATIVE_CHECKOUT_PAYMENT_INFORMATION)).toBeVisible();
      await expectTotal(page, totals.covers);
    });

    test('the whole party boards first on the flights it chooses', async ({ page }) => {
      await start(page, 'MANAGE_EXTRAS_FROM_BOOKING');
      await add(page, names.priority);
      await page.getByRole('checkbox').last().click();
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await expect(page.getByText(texts.NATIVE_MYB_ANCILLARIES_PRI_SUBTOTAL)).toBeHidden();
      await expect(page.getByText(texts.NATIVE_MYB_ANCILLARIES_PRI_ADD_TO_CART)).toBeVisible();
      // Ana's level lets her board first: only Luis pays.
      await expectTotal(page, priority);
    });

    test('a member pays a bag with points, and later only what is new', async ({ page }) => {
      const goToCheckout = async () => {
        await goOn(page);
        if (language === 'en') {
          await page
            .getByRole('radio', { name: texts.NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED })
            .click();
          await goOn(page);
        }
        await expect(page.getByText(texts.NATIVE_CHECKOUT_PAYMENT_INFORMATION)).toBeVisible();
      };
      await openWelcome(page, language);
      const signedIn = page.waitForResponse(/profile\/sign-in/);
      await signIn(page, language, '100200302');
      const session = await signedIn;
      await expect(page.getByRole('tab')).toHaveCount(5);
      await openFlow(page, 'MANAGE_BAGGAGE_FROM_BOOKING');
      await takeBag(page, /^2(da|nd) /);
      // The airline ends the session in the middle of it, and nobody notices.
      const { authorization, 'x-qv-app': app } = await session.request().allHeaders();
      const ended = await page.request.post(session.url().replace('sign-in', 'sign-out'), {
        headers: { authorization: authorization!, 'x-qv-app': app! },
        data: { userToken: (await session.json()).userToken },
      });
      expect(ended.ok()).toBe(true);
      await pressButton(page, toPrefixPattern(texts.NATIVE_SEATS_SELECT_PAYMENT_OPTION));
      await pressButton(page, /^3,600\s/);
      await expect(page.getByText(/^3,600\s/).last()).toBeVisible();
      await expectNoAccessibilityViolations(page);
      await goToCheckout();
      await page.getByRole('checkbox').click();
      await pressButton(page, texts.NATIVE_CHECKOUT_CONFIRMATION_CTA);
      await expect(page.getByText(texts.NATIVE_CHECKIN_CONFIRMATION_MESSAGE)).toBeVisible();

      await openFlow(page, 'MANAGE_BAGGAGE_FROM_BOOKING');
      await expect(
        page.getByText(texts.NATIVE_BAGGAGE_ALLOWANCE_PAID, { exact: true }),
      ).toBeVisible();
      await expectTotal(page, '0');
      await takeBag(page, /^3(ra|rd) /);
      await expectTotal(page, thirdBag);
      // Both are paid alike by one press, and a second one takes that back.
      const fourth = page.getByRole('checkbox', { name: /^4(ta|th) / }).last();
      await fourth.click();
      await page.getByText(texts.NATIVE_BAGGAGE_PAY_ALL_POINTS).click();
      await expectTotal(page, '0');
      await page.getByText(texts.NATIVE_BAGGAGE_PAY_ALL_MONEY).click();
      await fourth.click();
      await expectTotal(page, thirdBag);
      await goToCheckout();
      await expectTotal(page, thirdBag);
      await expect(page.getByText(/3,600/)).toHaveCount(0);
    });
  });
}
