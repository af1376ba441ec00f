import { memo } from 'react';
import { Image, Text, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { removeBoldMarkup, useTranslations } from '#/components/text';
import { images } from '#/config/theme/images';
import type { AirportUIModel } from '#/models/trips/AirportsMapUIModel';
import { TJX } from '#/models/trips/SegmentUIModel';

import { airportsList } from './AirportsModal.styles';
import { hasMatch, HighlightedText } from './HighlightedText';

const AirportLogo = ({ code, skyteam }: Pick<AirportUIModel, 'code' | 'skyteam'>) => {
  if (code === TJX) return <Image source={images.ZIV_LOGO} style={airportsList.bridgeLogo} />;
  if (skyteam) return <View style={airportsList.mark} />;
  return (
    <Icon color="QV_BRAND_BLUE" lineHeight={18} name="LOGO" size={18} style={airportsList.mark} />
  );
};

interface Props {
  item: AirportUIModel;
  onPress: (item: AirportUIModel) => unknown;
  search?: string;
}

const AirportListItemView = ({ item, onPress, search = '' }: Props) => {
  const t = useTranslations();
  const { code, city = '', country = '' } = item;
  const crossingTime =
    code === TJX && removeBoldMarkup(t('NATIVE_APP_BKN_MODAL_DETAILED_ZIV_CROSS_TIME'));
  const highlight = { search, matchStyle: airportsList.match };
  // If the row was found by a similar name, nothing is highlighted, so the rest keeps its normal
  // color.
  const unmatchedStyle =
    search !== '' &&
    [city, code, country].some((text) => hasMatch(text, search)) &&
    airportsList.unmatched;
  return (
    <Touchable
      aria-label={[city, code, country, crossingTime].filter(Boolean).join(', ')}
      onPress={() => onPress(item)}
      style={airportsList.row}
    >
      <AirportLogo code={code} skyteam={item.skyteam} />
      <Text style={airportsList.texts}>
        <HighlightedText {...highlight} style={[airportsList.city, unmatchedStyle]} text={city} />
        {'  '}
        <HighlightedText {...highlight} style={[airportsList.code, unmatchedStyle]} text={code} />
        {'\n'}
        <HighlightedText {...highlight} style={airportsList.country} text={country} />
        {crossingTime && <Text style={airportsList.bridge}>{`\n${crossingTime}`}</Text>}
      </Text>
    </Touchable>
  );
};

export const AirportListItem = memo(AirportListItemView);
