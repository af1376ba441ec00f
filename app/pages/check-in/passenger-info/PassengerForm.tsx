import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormScrollRef } from '#/components/form/engine/FormScrollView';
import { revealField } from '#/components/form/engine/revealField';
import { useFormController, withForm } from '#/components/form/engine/withForm';
import { useEffectEvent } from '#/platform/useEffectEvent';

import {
  isPassportWarning,
  passengerInfoValidation,
  type SectionKey,
  sections as keys,
} from './passengerFields';
import { AdditionalDetailsSection } from './sections/AdditionalDetailsSection';
import { DestinationSection } from './sections/DestinationSection';
import { EmergencyContactSection } from './sections/EmergencyContactSection';
import { PassportSection } from './sections/PassportSection';
import { PersonalSection } from './sections/PersonalSection';
import { ResidenceSection } from './sections/ResidenceSection';
import { SpecialServicesSection } from './sections/SpecialServicesSection';
import { type SectionsState, useSections } from './SectionsContext';
import { SavedDataButton } from './SavedDataButton';

const sectionViews = {
  [keys.PASSENGER_INFO]: memo(PersonalSection),
  [keys.PASSPORT_INFO]: memo(PassportSection),
  [keys.ADDITIONAL_DETAILS]: memo(AdditionalDetailsSection),
  [keys.RESIDENCE]: memo(ResidenceSection),
  [keys.DESTINATION_INFO]: memo(DestinationSection),
  [keys.EMERGENCY_CONTACT]: memo(EmergencyContactSection),
  [keys.SPECIAL_SERVICES]: memo(SpecialServicesSection),
};

/** The previously open section closes first. Only then is the position of the new one known. */
const SECTION_TOGGLE_DELAY_MS = 300;
const FORM_TOP_PADDING = 16;
const SCROLL_MARGIN = 12;

interface Props {
  headerShrinkDistance?: number;
}

/**
 * Scrolls the opened section to the top. If the user has pressed the link to the missing fields, it
 * also focuses the first of them.
 */
const useScrollToOpenedSection = ({ opened }: SectionsState, headerShrinkDistance: number) => {
  const controller = useFormController();
  const scrollRef = useFormScrollRef();
  const pageRef = useRef<View>(null);
  const sectionViewRefs = useRef(new Map<SectionKey, View | null>());

  const scrollToSection = useEffectEvent(() => {
    const { section, focusTarget } = opened;
    const sectionView = (section && sectionViewRefs.current.get(section)) || null;
    sectionView?.measureInWindow((_left, top) =>
      pageRef.current?.measureInWindow((_pageLeft, pageTop) => {
        const y = Math.max(
          0,
          headerShrinkDistance + FORM_TOP_PADDING + top - pageTop - SCROLL_MARGIN,
        );
        // Do not animate if a field gets the focus: it then scrolls into view from the current
        // position.
        scrollRef?.current?.scrollTo({ y, animated: !focusTarget });
        if (!focusTarget) return;
        const hasFocusedField =
          focusTarget === 'errors' ? controller.submit() : controller.focusFirstError();
        if (!hasFocusedField) revealField(sectionView, scrollRef?.current);
      }),
    );
  });
  useEffect(() => {
    if (!opened.section) return undefined;
    const timer = setTimeout(() => scrollToSection(), SECTION_TOGGLE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [opened]);

  return {
    pageRef,
    setSectionView: (section: SectionKey, view: View | null) =>
      void sectionViewRefs.current.set(section, view),
  };
};

const Sections = ({ headerShrinkDistance = 0 }: Props) => {
  const sections = useSections();
  const { pageRef, setSectionView } = useScrollToOpenedSection(sections, headerShrinkDistance);
  return (
    <View ref={pageRef} style={styles.page}>
      <SavedDataButton />
      {sections.progress.map(({ section }) => {
        const Section = sectionViews[section];
        return (
          <View key={section} ref={(view) => setSectionView(section, view)}>
            <Section />
          </View>
        );
      })}
    </View>
  );
};

export const PassengerForm = withForm<Props>({
  destroyOnUnmount: false,
  validate: (values) => passengerInfoValidation(values),
  isWarning: isPassportWarning,
})(Sections);

const styles = StyleSheet.create({
  page: { gap: 12, paddingBottom: 24 },
});
