/*
 * True while a React Native text input has the focus.
 */
import { TextInput } from 'react-native';

export const isTyping = (): boolean => TextInput.State.currentlyFocusedInput() !== null;
