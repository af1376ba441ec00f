import components from './components.json';
import forms from './forms.json';
import start from './start.json';

/** The words of every area. A new file is entered here. */
export default { ...components, ...forms, ...start };
