/*
 * Measures how long a form with 30 text inputs takes to handle a key press in the browser. It
 * mounts the page, types a text of 20 characters into a field in the middle, one character at a
 * time, and returns the median duration in milliseconds.
 */
import { AppRegistry, View } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { flushPendingEdits } from '#/platform/pending-edits';
import { form } from '#/reducers/form';
import { withForm } from './engine/withForm';
import { renderFormUIInputText } from './renderFields';
import { fieldValidators } from './validation/fieldValidators';

export const title = 'One key press in a form with 30 fields';
export const limit = 16;

/**
 * Adds names such as `benchField7` to the field types; this has no effect at run time.
 */
declare module '#/models/forms/FormFields' {
  interface FormFields {
    bench: `benchField${number}`;
  }
}

const FIELDS = Array.from({ length: 30 }, (_, index) => `benchField${index}` as const);
const TYPED = 'Guadalupe Montserrat';

const Page = withForm({ form: 'bench' })(() => (
  <View>
    {FIELDS.map((name) => (
      <View key={name}>
        {renderFormUIInputText({ name, label: name, validate: fieldValidators.firstName })}
      </View>
    ))}
  </View>
));

const showForm = async (): Promise<HTMLInputElement> => {
  const store = createStore(combineReducers({ form }));
  const rootTag = document.body.appendChild(document.createElement('div'));
  const App = () => (
    <Provider store={store}>
      <Page />
    </Provider>
  );
  AppRegistry.registerComponent('form-bench', () => App);
  AppRegistry.runApplication('form-bench', { rootTag });
  // The inputs may not exist yet when `runApplication` returns, so look once per frame. Index 15
  // is the middle one.
  for (;;) {
    await new Promise(requestAnimationFrame);
    const field = rootTag.querySelectorAll('input')[FIELDS.length / 2];
    if (field) {
      return field;
    }
  }
};

export const run = async (): Promise<number> => {
  const field = await showForm();
  field.focus();
  // React overrides `value` on the element itself to track it. The prototype's setter bypasses
  // that, so React sees the input event as a real change.
  const setText = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;
  const times: number[] = [];
  for (let length = 1; length <= TYPED.length; length += 1) {
    // Waiting for a frame stays outside the measured time.
    await new Promise(requestAnimationFrame);
    const begin = performance.now();
    setText?.call(field, TYPED.slice(0, length));
    field.dispatchEvent(new Event('input', { bubbles: true }));
    flushPendingEdits();
    // Reading a size forces the browser to calculate the layout.
    await Promise.resolve(document.body.offsetHeight);
    times.push(performance.now() - begin);
  }
  // With 20 times, this picks index 10 of the sorted list, so single slow frames hardly matter.
  return times.sort((a, b) => a - b)[Math.floor(times.length / 2)]!;
};
