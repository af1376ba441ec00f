import components from './components.json';

/** The words of every area. A new file is entered here. */
export default { ...components };
