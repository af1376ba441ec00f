// Checks the native projects that `expo prebuild` has created: for what a build or an app store
// would reject, and for what a phone would lack without an error. Nothing on this machine compiles
// them.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { ROOT } from './setup.mjs';

/**
 * A missing file makes `read` throw, which ends the script at once. `list` turns a missing folder
 * into an empty list, so loops over it do nothing.
 */
const read = (...path) => readFileSync(join(ROOT, ...path), 'utf8');
const list = (path) => (existsSync(join(ROOT, path)) ? readdirSync(join(ROOT, path)) : []);
const problems = [];
/**
 * A failed check is collected instead of thrown, so that one run can report several problems
 * together at the end.
 */
const check = (isValid, problem) => isValid || problems.push(problem);

const RESOURCES = 'android/app/src/main/res';
/**
 * The second group is filled only if `translatable="false"` directly follows the name. `readTexts`
 * drops such names, so no language has to translate them.
 */
const TEXT = /<string name="(\w+)"( translatable="false")?/g;
const readTexts = (folder) => {
  const texts = [...read(RESOURCES, folder, 'strings.xml').matchAll(TEXT)];
  return texts.filter(([, , isFixed]) => !isFixed).map(([, name]) => name);
};
const texts = readTexts('values');
for (const folder of list(RESOURCES).filter((name) => name.startsWith('values-b+'))) {
  const translated = readTexts(folder);
  for (const name of translated)
    check(texts.includes(name), `Android: ${name} is in ${folder}, but not in values`);
  for (const name of texts)
    check(translated.includes(name), `Android: ${name} is missing in ${folder}`);
}

const manifest = read('android/app/src/main/AndroidManifest.xml');
/**
 * Without an Xcode project, `name` is undefined and the next line throws. For Example.xcodeproj,
 * `app` is Example, which is also the name of the folder with Info.plist.
 */
const [name] = list('ios').filter((file) => file.endsWith('.xcodeproj'));
const app = name.replace('.xcodeproj', '');
const info = read('ios', app, 'Info.plist');
const iosTexts = list(`ios/${app}/Supporting`)
  .filter((folder) => folder.endsWith('.lproj'))
  .map((folder) => read('ios', app, 'Supporting', folder, 'InfoPlist.strings'));

for (const [, reason] of info.matchAll(/<key>(NS\w+UsageDescription)</g))
  check(
    iosTexts.every((text) => text.includes(reason)),
    `iOS: ${reason} is not translated into every language`,
  );
// A permission passes if `tools:node="remove"` directly follows its name, since that entry takes
// the permission out of the merged manifest.
check(
  !/permission\.READ_(EXTERNAL|MEDIA)_\w+"(?! tools:node="remove")/.test(manifest),
  'Android: the store rejects apps that request access to all photos, videos, or music without need',
);

check(info.includes('UIApplicationSceneManifest'), 'iOS: an app without scenes crashes at startup');

/**
 * The Kotlin files lie in folders named after the application ID: com.example.app becomes
 * com/example/app.
 */
const [, id] = /applicationId '(.+?)'/.exec(read('android/app/build.gradle'));
const androidCode = `android/app/src/main/java/${id.replaceAll('.', '/')}`;
const activity = read(androidCode, 'MainActivity.kt');
// `[^]*` also matches line breaks, so the first test needs the link to be cleared somewhere before
// `super.onCreate`, not just anywhere in the file.
check(
  /intent\?\.data = null[^]*super\.onCreate/.test(activity) &&
    activity.includes('setIntent(intent)'),
  'Android: a restarted app follows its last link again',
);

const androidBuild = /versionCode (\d+)/.exec(read('android/app/build.gradle'))[1];
const iosBuild = /<key>CFBundleVersion<\/key>\s*<string>(.+?)</.exec(info)[1];
// A build number of 1 counts as missing. So does an iOS value such as 1.2.3, because `Number`
// makes it NaN, which is never greater than 1.
check(Number(androidBuild) > 1, 'Android: the build number is missing');
check(Number(iosBuild) > 1, 'iOS: the build number is missing');

const address = process.env.EXPO_PUBLIC_AIRLINE_URL;
if (address) {
  const { host } = new URL(address);
  const domains = read('ios', app, `${app}.entitlements`);
  // The closing quote here, and the `<` in the next check, end the match. Otherwise, example.com
  // would also be found in example.com.mx.
  check(manifest.includes(`android:host="${host}"`), `Android: no link to ${host} opens the app`);
  check(domains.includes(`applinks:${host}<`), `iOS: no link to ${host} opens the app`);
}

const hasAdvertising = Boolean(process.env.EXPO_PUBLIC_AD_CONVERSION_ADDRESS);
/**
 * For iOS, the key counts wherever it stands, in Info.plist or in a single translation. Both
 * values are booleans, because they are compared with `===` below.
 */
const asksForAdvertisingId = {
  Android: /permission\.AD_ID"(?! tools:node="remove")/.test(manifest),
  iOS: [info, ...iosTexts].some((text) => text.includes('NSUserTrackingUsageDescription')),
};
for (const [platform, asks] of Object.entries(asksForAdvertisingId))
  check(
    asks === hasAdvertising,
    `${platform}: the app must request the advertising ID if, and only if, it has an advertising service`,
  );

const project = read('ios', name, 'project.pbxproj');
const androidFonts = list('android/app/src/main/assets/fonts');
for (const font of list('app/static/fonts')) {
  check(androidFonts.includes(font), `Android: ${font} is not in the app`);
  // iOS needs both: the project puts the file into the app, and Info.plist registers the font.
  check(info.includes(font) && project.includes(font), `iOS: ${font} is not in the app`);
}

if (problems.length > 0) {
  console.error(problems.join('\n'));
  process.exit(1);
}
