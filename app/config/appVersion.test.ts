import { compareVersions } from './appVersion';

test.each([
  ['1.9.0', '1.10.0', 'required'],
  ['1.9.0', '2.0.0', 'required'],
  ['1.2.3', '1.2.10', 'offered'],
  ['1.2.0', '1.2', 'none'],
  ['1.2.3', '1.2.3.1', 'none'],
  ['1.2.3', '1.2.3', 'none'],
  ['2.0.0', '1.9.9', 'none'],
  ['1.2.3', '1.2.2', 'none'],
  [undefined, undefined, 'none'],
])(
  'with version %s installed and %s published, an update is: %s',
  (versionApp, versionStore, update) => {
    expect(compareVersions({ versionApp, versionStore })).toEqual({
      showModal: update !== 'none',
      isRequired: update === 'required',
    });
  },
);
