// Looks at the projects that `expo prebuild` has made for a release, as nothing here compiles them: for what a build or
// a store would refuse, and for what a phone would lack without a word.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { ROOT } from './setup.mjs';

const read = (...path) => readFileSync(join(ROOT, ...path), 'utf8');
const list = (path) => (existsSync(join(ROOT, path)) ? readdirSync(join(ROOT, path)) : []);
const faults = [];
const demand = (holds, fault) => holds || faults.push(fault);

const RESOURCES = 'android/app/src/main/res';
const TEXT = /<string name="(\w+)"( translatable="false")?/g;
const readTexts = (folder) => {
  const texts = [...read(RESOURCES, folder, 'strings.xml').matchAll(TEXT)];
  return texts.filter(([, , isFixed]) => !isFixed).map(([, name]) => name);
};
const texts = readTexts('values');
for (const folder of list(RESOURCES).filter((name) => name.startsWith('values-b+'))) {
  const translated = readTexts(folder);
  for (const name of translated)
    demand(texts.includes(name), `Android: ${name} stands in ${folder}, but not in values`);
  for (const name of texts)
    demand(translated.includes(name), `Android: ${name} is missing in ${folder}`);
}

const manifest = read('android/app/src/main/AndroidManifest.xml');
const [name] = list('ios').filter((file) => file.endsWith('.xcodeproj'));
const app = name.replace('.xcodeproj', '');
const info = read('ios', app, 'Info.plist');
const iosTexts = list(`ios/${app}/Supporting`)
  .filter((folder) => folder.endsWith('.lproj'))
  .map((folder) => read('ios', app, 'Supporting', folder, 'InfoPlist.strings'));

for (const [, reason] of info.matchAll(/<key>(NS\w+UsageDescription)</g))
  demand(
    iosTexts.every((text) => text.includes(reason)),
    `iOS: ${reason} is not told in each language`,
  );
demand(
  !/permission\.READ_(EXTERNAL|MEDIA)_\w+"(?! tools:node="remove")/.test(manifest),
  'Android: the store refuses an app that asks to read all photos, videos or music without need',
);

demand(info.includes('UIApplicationSceneManifest'), 'iOS: an app without scenes ends at its start');

const [, id] = /applicationId '(.+?)'/.exec(read('android/app/build.gradle'));
const androidCode = `android/app/src/main/java/${id.replaceAll('.', '/')}`;
const activity = read(androidCode, 'MainActivity.kt');
demand(
  /intent\?\.data = null[^]*super\.onCreate/.test(activity) &&
    activity.includes('setIntent(intent)'),
  'Android: a link is followed again when the system has ended the app',
);

const androidBuild = /versionCode (\d+)/.exec(read('android/app/build.gradle'))[1];
const iosBuild = /<key>CFBundleVersion<\/key>\s*<string>(.+?)</.exec(info)[1];
demand(Number(androidBuild) > 1, 'Android: the build has no number of its own');
demand(Number(iosBuild) > 1, 'iOS: the build has no number of its own');

const address = process.env.EXPO_PUBLIC_AIRLINE_URL;
if (address) {
  const { host } = new URL(address);
  const domains = read('ios', app, `${app}.entitlements`);
  demand(manifest.includes(`android:host="${host}"`), `Android: no link to ${host} opens the app`);
  demand(domains.includes(`applinks:${host}<`), `iOS: no link to ${host} opens the app`);
}

const hasAdvertising = Boolean(process.env.EXPO_PUBLIC_AD_CONVERSION_ADDRESS);
const asksForAdvertisingId = {
  Android: /permission\.AD_ID"(?! tools:node="remove")/.test(manifest),
  iOS: [info, ...iosTexts].some((text) => text.includes('NSUserTrackingUsageDescription')),
};
for (const [platform, asks] of Object.entries(asksForAdvertisingId))
  demand(
    asks === hasAdvertising,
    `${platform}: the advertising ID is asked for without an advertising service, or the other way round`,
  );

const project = read('ios', name, 'project.pbxproj');
const androidFonts = list('android/app/src/main/assets/fonts');
for (const font of list('app/static/fonts')) {
  demand(androidFonts.includes(font), `Android: ${font} is not built in`);
  demand(info.includes(font) && project.includes(font), `iOS: ${font} is not built in`);
}

if (faults.length > 0) {
  console.error(faults.join('\n'));
  process.exit(1);
}
