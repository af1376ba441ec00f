import { AppRegistry } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { createAirportsMap } from '#/reducers/airportsMap';

import { AirportPicker } from './AirportPicker';

export const title = 'One key press in the search of 2,000 airports';
export const limit = 16;

const SEARCH_TEXT = 'san juan de los lagos';

const airportsMapModel = createAirportsMap(
  Array.from({ length: 2000 }, (_, index) => ({
    code: index.toString(36).padStart(3, '0').toUpperCase(),
    city: `San ${String.fromCharCode(65 + (index % 26))}osé de la Montaña ${index}`,
    country: 'México',
    alias: 'Santa Fe, San Juan del Río',
  })),
);

const showPicker = async (): Promise<HTMLInputElement> => {
  const rootTag = document.body.appendChild(document.createElement('div'));
  rootTag.style.cssText = 'display: flex; height: 800px';
  const App = () => (
    <SafeAreaProvider>
      <AirportPicker
        airportsMapModel={airportsMapModel}
        nearbyAirports={[]}
        onSelect={() => undefined}
        origin=""
        suggestions={<></>}
      />
    </SafeAreaProvider>
  );
  AppRegistry.registerComponent('airports-bench', () => App);
  AppRegistry.runApplication('airports-bench', { rootTag });
  for (;;) {
    await new Promise(requestAnimationFrame);
    const field = rootTag.querySelector('input');
    if (field) return field;
  }
};

export const run = async (): Promise<number> => {
  const field = await showPicker();
  const setText = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;
  const times: number[] = [];
  for (let length = 1; length <= SEARCH_TEXT.length; length += 1) {
    await new Promise((resolve) => setTimeout(resolve, 150));
    const begin = performance.now();
    setText?.call(field, SEARCH_TEXT.slice(0, length));
    field.dispatchEvent(new Event('input', { bubbles: true }));
    // Reading a size makes the browser lay the page out.
    await Promise.resolve(document.body.offsetHeight);
    times.push(performance.now() - begin);
  }
  return times.sort((a, b) => a - b)[Math.floor(times.length / 2)]!;
};
