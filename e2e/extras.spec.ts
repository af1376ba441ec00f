import type { Page } from '@playwright/test';

import { expectNoAccessibilityViolations } from './accessibility';
import { openWelcome, signIn } from './firstStart';
import { expect, test } from './journey';
import { pressButton } from './press';
import { toPrefixPattern, translations } from './translations';

/** In English, the market is the United States, where one insurance covers all travelers. */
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
  /** The first price on a page is the total of the cart. The checkout shows cents, too. */
  const expectTotal = (page: Page, total: string) =>
    expect(page.getByText(new RegExp(`^\\$${total}(\\.00)?\\s${currency}`)).first()).toBeVisible();
  const add = (page: Page, name: string) =>
    pressButton(page, new RegExp(`^${texts.NATIVE_ANCILLARIES_ADD}: ${name}`));
  /** Adds a bag for the last traveler, and declines the free bags of the others. */
  const selectBag = async (page: Page, name: RegExp) => {
    await page.getByRole('checkbox', { name }).last().click();
    await expectNoAccessibilityViolations(page);
    await pressButton(page, texts.NATIVE_BENEFIT_NOT_NOW);
  };
  const continueToNextStep = (page: Page) =>
    pressButton(page, texts.NATIVE_PURCHASEEXTRA_EXTRA_CONTINUE);

  test.describe(`bags and extras in ${language}`, () => {
    test.use({ language });

    test('the total matches the selection, from the first bag to the checkout', async ({
      page,
    }) => {
      await start(page, 'CHECKIN_BAGGAGE');
      // Luis pays for a bag, although Ana has two free ones: one from her credit card and one from
      // her tier. Then she uses them.
      await selectBag(page, /^2(da|nd) /);
      await expectTotal(page, totals.bag);
      for (const usedBenefits of [1, 2]) {
        await page.getByRole('button', { name: texts.NATIVE_BENEFIT_REDEEM }).first().click();
        // Both benefits are available. After she has selected one, only the other is left.
        if (usedBenefits === 1) {
          await page.getByRole('radio').first().click();
          await pressButton(page, texts.NATIVE_BENEFIT_REDEEM);
        }
        await expect(page.getByText(texts.NATIVE_YOU_HAVE_A_CARD_BENEFIT)).toHaveCount(
          usedBenefits,
        );
      }
      await expectTotal(page, totals.bag);
      await expectNoAccessibilityViolations(page);
      await continueToNextStep(page);

      if (language === 'en') {
        await page
          .getByRole('radio', { name: texts.NATIVE_BOOKING_TRAVELER_INSURANCE_ADDED })
          .click();
        await expectNoAccessibilityViolations(page);
        await continueToNextStep(page);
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
      await continueToNextStep(page);
      await expect(page.getByText(texts.NATIVE_CHECKOUT_PAYMENT_INFORMATION)).toBeVisible();
      await expectTotal(page, totals.covers);
    });

    test('all travelers get priority boarding on the selected flights', async ({ page }) => {
      await start(page, 'MANAGE_EXTRAS_FROM_BOOKING');
      await add(page, names.priority);
      await page.getByRole('checkbox').last().click();
      await pressButton(page, texts.NATIVE_BUTTON_CONTINUE);
      await expect(page.getByText(texts.NATIVE_MYB_ANCILLARIES_PRI_SUBTOTAL)).toBeHidden();
      await expect(page.getByText(texts.NATIVE_MYB_ANCILLARIES_PRI_ADD_TO_CART)).toBeVisible();
      // Ana's tier includes priority boarding, so only Luis pays.
      await expectTotal(page, priority);
    });

    test('a member pays for a bag with points, and later only for new bags', async ({ page }) => {
      const goToCheckout = async () => {
        await continueToNextStep(page);
        if (language === 'en') {
          await page
            .getByRole('radio', { name: texts.NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED })
            .click();
          await continueToNextStep(page);
        }
        await expect(page.getByText(texts.NATIVE_CHECKOUT_PAYMENT_INFORMATION)).toBeVisible();
      };
      await openWelcome(page, language);
      const signedIn = page.waitForResponse(/profile\/sign-in/);
      await signIn(page, language, '100200302');
      const session = await signedIn;
      await expect(page.getByRole('tab')).toHaveCount(5);
      await openFlow(page, 'MANAGE_BAGGAGE_FROM_BOOKING');
      await selectBag(page, /^2(da|nd) /);
      // The airline ends the session meanwhile. The user does not notice it.
      const { authorization, 'x-qv-app': app } = await session.request().allHeaders();
      const signOutResponse = await page.request.post(
        session.url().replace('sign-in', 'sign-out'),
        {
          headers: { authorization: authorization!, 'x-qv-app': app! },
          data: { userToken: (await session.json()).userToken },
        },
      );
      expect(signOutResponse.ok()).toBe(true);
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
      await selectBag(page, /^3(ra|rd) /);
      await expectTotal(page, thirdBag);
      // The switch changes the payment of both bags.
      await page
        .getByRole('checkbox', { name: /^4(ta|th) / })
        .last()
        .click();
      await page.getByText(texts.NATIVE_BAGGAGE_PAY_ALL_POINTS).click();
      await expectTotal(page, '0');
      await page.getByText(texts.NATIVE_BAGGAGE_PAY_ALL_MONEY).click();
      // The bag that stays is pressed to remove only the last one.
      await page
        .getByRole('checkbox', { name: /^3(ra|rd) / })
        .last()
        .click();
      await expectTotal(page, thirdBag);
      await goToCheckout();
      await expectTotal(page, thirdBag);
      await expect(page.getByText(/3,600/)).toHaveCount(0);
    });
  });
}
