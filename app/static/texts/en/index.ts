import components from './components.json';
import start from './start.json';

/** The words of every area. A new file is entered here. */
export default { ...components, ...start };
