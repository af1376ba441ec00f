import { type StyleProp, Text, type TextStyle } from 'react-native';
import { useSelector } from 'react-redux';

import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager, { type TextValues } from '#/config/TranslateManager';
import type { RootState } from '#/reducers/rootReducer';

export interface TranslateProps {
  /** A translation key. */
  id: TranslationKey;
  style?: StyleProp<TextStyle>;
  /** Values for the text's placeholders. */
  options?: TextValues;
}

/** The words of a key in the current language; they change with it. */
const Translate = ({ id, style, options }: TranslateProps) => {
  useSelector((state: RootState) => state.language.bundles);
  return <Text style={style}>{TranslateManager.get(id, options)}</Text>;
};

export default Translate;
