// Small symbols: icons, alone or on a colored disc, and the airline's logos.
import { pictures as flags } from './flags.mjs';
import { place, box, circle, icon, paint, path, picture, stroke, text, wing } from './kit.mjs';

/**
 * The default edge of single icons and discs. Calls that need another size pass it, such as 24 for
 * small controls or 96 for large discs.
 */
const SIZE = 48;

/**
 * The icon fills the frame without a margin. As icons are drawn on 24 units, the default size
 * doubles them, and a size of 24 leaves them as they are.
 */
const plainIcon = (name, color, size = SIZE) => picture(size, size, icon(name, 0, 0, size, color));

/**
 * All measures are shares of `size`, so a disc looks the same at each size. At 48 the circle has a
 * radius of 24, and the icon is 28.8 wide and starts at 9.6, which leaves equal margins because
 * 0.2 + 0.6 + 0.2 = 1.
 */
const disc = (name, color, background, size = SIZE) =>
  picture(
    size,
    size,
    circle(size / 2, size / 2, size / 2, background),
    icon(name, size * 0.2, size * 0.2, size * 0.6, color),
  );

/**
 * The order of the parts matters: the white disc has to cover the large one before the badge is
 * drawn, so that a white rim separates the two. Both icons share the center of their disc: 20 + 52
 * / 2 = 46 and 56 + 36 / 2 = 74. The badge's disc ends at 94, just inside the frame of 96.
 */
const withBadge = (name, color, background, badge, badgeColor) =>
  picture(
    96,
    96,
    circle(46, 46, 44, background),
    icon(name, 20, 20, 52, color),
    circle(74, 74, 20, paint.white),
    icon(badge, 56, 56, 36, badgeColor),
  );

/**
 * The corner radius of 20 is half the height, which gives round ends. The wallet icon covers 20 to
 * 44, and the label starts at 50. As the label is not measured, a translation has to fit into the
 * remaining 150 units, less the round end on the right.
 */
const walletButton = (label) =>
  picture(
    200,
    40,
    box(0, 0, 200, 40, '#1F2430', 20),
    place(20, 8, 1, icon('account-balance-wallet', 0, 0, 24, paint.white)),
    text(label, 50, 25, 12),
  );

/**
 * Drawn as 70 by 96 units, then moved and scaled as a whole, so a scale of 0.78 gives about 55 by
 * 75. The globe's outline is an arc that ends 0.01 beside its start, because SVG leaves out an arc
 * whose ends are equal. The two bars at the bottom are centered on 35 like the globe: 20 + 30 / 2
 * and 26 + 18 / 2.
 */
const passport = (x, y, scale, cover) =>
  place(
    x,
    y,
    scale,
    box(0, 0, 70, 96, cover, 6),
    circle(35, 40, 16, 'none'),
    stroke(
      'M35 24a16 16 0 1 0 .01 0M19 40h32M35 24c-9 10-9 22 0 32M35 24c9 10 9 22 0 32',
      '#F3D9A8',
      2,
    ),
    box(20, 70, 30, 4, '#F3D9A8', 2),
    box(26, 79, 18, 3, '#F3D9A8', 1.5),
  );

/**
 * Two lines of sample data like those at the bottom of a passport. The angle brackets are
 * entities, because `text` inserts its content as it is and a bare bracket would break the SVG.
 * `y` is the baseline of the first line and the second is 15 lower, so a start of 162 gives 162
 * and 177, both within the white strip from 142 to 190.
 */
const machineLines = (x, y) =>
  ['P&lt;NRVRUIZ&lt;&lt;ANA&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;', 'G12345678NRV9003078F2903071']
    .map((line, row) =>
      text(line, x, y + row * 15, 9, { color: paint.ink, weight: 400, spacing: 1.2 }),
    )
    .join('');

/**
 * A page of a passport or a visa, 280 × 190. `marked` frames the number that the user has to enter,
 * and `redNumber` is printed there in red.
 */
const documentPage = (background, headerColor, title, marked, redNumber = '') =>
  picture(
    280,
    190,
    box(0, 0, 280, 190, background, 10),
    box(0, 0, 280, 30, headerColor, 10),
    box(0, 18, 280, 12, headerColor),
    text(title, 14, 21, 13),
    box(16, 44, 70, 86, paint.white, 6),
    circle(51, 76, 15, '#B9C8DC'),
    path('M27 124a24 24 0 0 1 48 0Z', '#B9C8DC'),
    [48, 66, 84, 102]
      .map((y, index) => box(104, y, [120, 90, 132, 70][index], 7, '#9DB1CB', 3))
      .join(''),
    box(0, 142, 280, 48, paint.white, 10, 'fill-opacity=".75"'),
    machineLines(16, 162),
    marked
      ? box(
          marked[0],
          marked[1],
          marked[2],
          marked[3],
          'none',
          6,
          `stroke="${paint.action}" stroke-width="3"`,
        )
      : '',
    redNumber &&
      text(redNumber, marked[0] + marked[2] / 2, marked[1] + 13, 10, {
        color: paint.action,
        anchor: 'middle',
        spacing: 1.2,
      }),
  );

/**
 * Made for pages of 280 by 190: placed at 20, 20 they leave a margin of 20 on each side of the 320
 * by 230 frame. Only the SVG text of the page is used, so a page of another size would be neither
 * scaled nor centered. The corner marks come last and lie in the margin, 10 from the edge.
 */
const scannerExample = (page) =>
  picture(
    320,
    230,
    box(0, 0, 320, 230, paint.ink, 14),
    place(20, 20, 1, page.svg),
    stroke('M10 40V10H40M280 10h30V40M310 190v30H280M40 220H10V190', paint.dawn, 4),
  );

/** The page in the frame of the camera, as an iPhone shows it, which is held sideways. */
const iphoneExample = (page) =>
  picture(
    320,
    230,
    box(0, 34, 320, 162, paint.ink, 32),
    box(7, 41, 306, 148, paint.deep, 26),
    place(62, 50, 0.68, page.svg),
    stroke('M54 62V43H73M240 43h19V62M259 168v19H240M73 187H54V168', paint.dawn, 4),
    box(15, 88, 14, 54, paint.ink, 7),
    circle(286, 115, 13, paint.white),
    stroke('M286 97a18 18 0 1 0 .01 0', paint.white, 2.5),
  );

/**
 * Flags are 30 wide, so 88 / 30 enlarges them to 88, and the offset of 2 puts their center at 46.
 * The badge is finished SVG text that is painted last, and the caller has to center it near 76,
 * 76, where the white disc lies: an icon of 32 at 60 does so, as 60 + 16 = 76. The flag of the US
 * has to be among the countries, or this throws during the import.
 */
const flagWithBadge = (badge) =>
  picture(96, 96, place(2, 2, 88 / 30, flags.US.svg), circle(76, 76, 20, paint.white), badge);

/**
 * Without `marked` the page gets no frame, and the empty default of `redNumber` adds no text. A
 * red number needs `marked`, since its position is calculated from the frame.
 */
const page = documentPage('#E3ECF7', paint.deep, 'PASSPORT · PASAPORTE');
/**
 * The frame holds x, y, width and height. The red number is centered in it, at 186 + 84 / 2 = 228,
 * with its baseline at 147 + 13 = 160. The picture is built once and shared by the help image and
 * both scanner examples.
 */
const visa = documentPage('#F6E9EC', '#A93A4E', 'VISA', [186, 147, 84, 18], 'K1234567');

/**
 * All entries are drawn during the import, so one unknown icon name stops the whole module. Many
 * entries are white on a transparent ground and need a dark surface behind them. The sizes of the
 * logos are chosen by hand to fit their words, because `text` does not measure; a changed word or
 * font size needs a new look at the frame. In the layered pictures a white disc comes before the
 * icon that it sets off.
 */
export const pictures = {
  ALERT_YELLOW: plainIcon('warning', paint.amber),
  BOOKING_FARELOCK_SHOPPING: picture(
    30,
    24,
    icon('shopping-cart', 0, 1, 22, paint.ink),
    circle(22, 8, 8, paint.white),
    icon('lock', 15, 1, 14, paint.sky),
  ),
  BOOKING_INSURANCE_AIRPLANE_ICON: plainIcon('flight', paint.good),
  BOOKING_INSURANCE_AMBULANCE_ICON: plainIcon('ambulance', paint.good),
  BOOKING_INSURANCE_BAGGAGE_ICON: plainIcon('luggage', paint.good),
  BOOKING_INSURANCE_CHECKBOX_MINUS: plainIcon('indeterminate-check-box', paint.sky),
  BOOKING_INSURANCE_HOTEL_ICON: plainIcon('hotel', paint.good),
  BOOKING_INTERNATIONAL_INSURANCE_LOGO: picture(
    120,
    28,
    text('travel shield', 0, 20, 18, { weight: 600 }),
  ),
  BOOKING_TRAVEL_INSURANCE_SHIELD: plainIcon('verified-user', paint.good),
  CARDS_WARNING: withBadge('credit-card', paint.sky, paint.ice, 'error', paint.action),
  CHECK_OK: disc('check', paint.white, paint.good),
  CLOCK_TIME: plainIcon('schedule', paint.quiet),
  CLOUD_UPDATE_TOKEN: plainIcon('cloud-sync', paint.sky),
  CLUB_ALTIVA_LOGO_ICON: disc('workspace-premium', paint.white, paint.premium),
  CROSS: plainIcon('close', paint.white, 24),
  DOCUMENT_VERIFIED: withBadge('description', paint.sky, paint.ice, 'check-circle', paint.good),
  ERROR_PASSPORT_NOTIFICATION: picture(
    120,
    120,
    circle(60, 60, 58, paint.ice),
    passport(34, 16, 0.78, paint.deep),
    circle(88, 86, 20, paint.white),
    icon('error', 68, 66, 40, paint.action),
  ),
  GOOGLE_WALLET_BUTTON: walletButton('Add to Google Wallet'),
  GOOGLE_WALLET_BUTTON_ES: walletButton('Agregar a Google Wallet'),
  HOME_FOR_YOU: plainIcon('star', paint.white, 24),
  HOME_UPDATE_TOKEN: plainIcon('notifications-active', paint.white),
  ICON_FARE_LOCK_MONEY: disc('payments', paint.deep, paint.ice),
  ICON_FARE_LOCK_PADLOCK: disc('lock', paint.deep, paint.ice),
  MODAL_ANCILLIARY_CHECKALL: plainIcon('check', paint.white, 24),
  MODAL_ANCILLIARY_CHECKBOX: plainIcon('check-box-outline-blank', paint.quiet, 24),
  MODAL_ANCILLIARY_CHECKBOXCHECKED: plainIcon('check-box', paint.sky, 24),
  MODAL_ANCILLIARY_CHECKED: plainIcon('check-circle', paint.good, 24),
  MODAL_ANCILLIARY_NO_CHECKED: plainIcon('radio-button-unchecked', paint.quiet, 24),
  MODAL_ANCILLIARY_NO_CHECKED_DISABLED: plainIcon('radio-button-unchecked', '#C3CBD8', 24),
  // The word has no ascenders and descenders, so it fills the height.
  NORVANE_LOGO_BOARDING_PASS: picture(
    105,
    16,
    text('norvane', 0, 15, 25, { color: paint.ink, weight: 600, anchor: 'start' }),
  ),
  NORVANE_LOGO_FORCE_UPDATE: picture(
    160,
    90,
    wing(55, 0, 1.3, paint.sky),
    text('norvane', 80, 78, 28, { color: paint.ink, weight: 600, anchor: 'middle' }),
  ),
  NORVANE_LOGO_ICON: picture(48, 48, circle(24, 24, 24, paint.deep), wing(7, 7, 0.82, paint.white)),
  NORVANE_LOGO_SKY_CLEARED: picture(
    140,
    24,
    icon('verified-user', 0, 0, 24, paint.good),
    text('sky cleared', 30, 18, 17, { color: paint.ink, weight: 600 }),
  ),
  NORVANE_REWARDS_BLUE_LOGO: picture(
    180,
    32,
    wing(0, 3, 0.72, paint.sky),
    text('norvane rewards', 34, 22, 17, { color: paint.ink, weight: 600 }),
  ),
  NORVANE_REWARDS_WHITE: picture(
    180,
    32,
    wing(0, 3, 0.72, paint.white),
    text('norvane rewards', 34, 22, 17, { weight: 600 }),
  ),
  PASSPORT_SCANNER_ICON: picture(
    120,
    120,
    passport(26, 12, 1, paint.deep),
    stroke('M8 60H112', paint.action, 3),
  ),
  QV_ICON_CUBAN_WARNING_MODAL: plainIcon('travel-explore', paint.white),
  REDENTION_BENEFIT: disc('redeem', paint.white, paint.sky),
  REDENTION_BENEFIT_QV: picture(
    48,
    48,
    circle(24, 24, 24, paint.ink),
    wing(7, 7, 0.82, paint.dawn),
  ),
  REDENTION_BENEFIT_SANTANDER: disc('credit-card-heart', paint.white, '#A93A4E'),
  RIGHT_ARROW: plainIcon('chevron-right', paint.sky, 24),
  RIGHT_ARROW2: plainIcon('arrow-forward', paint.ink, 24),
  SUCCESS_VERIFED_EMAIL: withBadge('mail', paint.good, '#E2F3EA', 'check-circle', paint.good),
  TERMINAL_INFO_ICON: disc('directions-subway', paint.sky, paint.ice),
  TERMS_AND_CONDITIONS_CLOSE: plainIcon('close', paint.quiet, 24),
  TERMS_AND_CONDITIONS_OK: plainIcon('check-circle', paint.good),
  TERMS_AND_CONDITIONS_WARNING: plainIcon('warning', paint.amber),
  TIMATIC_PASSPORT_HELP: documentPage(
    '#E3ECF7',
    paint.deep,
    'PASSPORT · PASAPORTE',
    [98, 42, 134, 19],
  ),
  TIMATIC_VISA_CAMERA_SCAN: plainIcon('photo-camera', paint.sky, 24),
  TIMATIC_VISA_HELP_PASSPORT_RED: visa,
  TIMATIC_VISA_HELP_READY_LANE: documentPage(
    '#E4F1EA',
    paint.good,
    'BORDER CROSSING CARD',
    [98, 78, 148, 19],
  ),
  TIP_HELP: plainIcon('lightbulb', paint.amber, 24),
  USA_FLAG_WITH_CHECK: flagWithBadge(icon('check-circle', 60, 60, 32, paint.good)),
  USA_WARNING: flagWithBadge(icon('warning', 61, 59, 30, paint.amber)),
  ANDROID_PASSPORT_SCANNER_EXAMPLE: scannerExample(page),
  ANDROID_VISA_SCANNER_EXAMPLE: scannerExample(visa),
  IOS_VISA_SCANNER_EXAMPLE: iphoneExample(visa),
  VISA_SCANNER_ICON_FRONT_ANIMATION: picture(
    120,
    120,
    box(8, 28, 104, 68, '#F6E9EC', 8),
    box(8, 28, 104, 14, '#A93A4E', 7),
    box(18, 50, 26, 32, '#D8B4BC', 4),
    box(52, 54, 50, 5, '#C58E99', 2),
    box(52, 66, 36, 5, '#C58E99', 2),
  ),
  VISA_SCANNER_ICON_SUCCESS: disc('check', paint.white, paint.good, 96),
  WELCOME_BAGGAGE: disc('luggage', paint.sky, paint.ice, 96),
  WARNING_EMAIL: withBadge('mail', paint.sky, paint.ice, 'error', paint.late),
  WARNING_EMAIL_FAILD: withBadge('mail', paint.action, '#FDF0F2', 'cancel', paint.action),
  WARNING_ICON_BLUE_CUBA: plainIcon('warning', paint.sky),
  WHEELCHAIR_GRAY: disc('accessible', '#9AA5B5', '#E9EDF3'),
  WHEEL_CHAIR: disc('accessible', paint.white, paint.sky),
  WHEEL_CHAIR_WITH_CHECK: withBadge('accessible', paint.sky, paint.ice, 'check-circle', paint.good),
  ZIV_BUTTON: picture(
    48,
    48,
    circle(24, 24, 24, paint.premium),
    stroke('M8 32H40M15 32V18M33 32V18M8 28Q13 25 15 19 24 33 33 19 35 25 40 28', paint.white, 2.4),
  ),
  ZIV_LOGO: picture(
    42,
    26,
    box(0, 0, 42, 26, paint.premium, 6),
    text('ziv', 21, 18, 16, { weight: 600, anchor: 'middle' }),
  ),
  ZIV_MAN: plainIcon('directions-walk', paint.premium, 24),
};
