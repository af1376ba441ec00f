import { format } from 'node:util';

/** React warns of each response that arrives outside of `act`, as most do in tests of whole pages. */
const isAboutAct = (message: string) => message.includes('not wrapped in act(');

const errors: Error[] = [];
// A test that expects an error replaces this function with a mock.
console.error = (...args: unknown[]) => {
  const message = format(...args);
  if (!isAboutAct(message)) errors.push(new Error(`console.error: ${message}`));
};
afterEach(() => {
  const [error] = errors.splice(0);
  if (error) throw error;
});
