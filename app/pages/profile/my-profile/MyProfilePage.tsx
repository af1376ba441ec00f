import { useDeferredValue, useRef, useState } from 'react';
import { type LayoutRectangle, type ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Spinner } from '#/components/controls/icon/Spinner';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { Page } from '#/components/page/Page';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { useScreenId } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { BenefitListsContainer } from './BenefitListsContainer';
import { CobrandCardPromotionBanner } from './CobrandCardPromotionBanner';
import { UnverifiedEmailNotice } from './UnverifiedEmailNotice';
import { getMemberCards } from './memberCards';
import { OnboardingBubblesContainer } from './OnboardingBubblesContainer';
import { ProfileCardsCarousel } from './ProfileCardsCarousel';
import { useProfileHeader } from './useProfileHeader';
import { useProfileRequests } from './useProfileRequests';
import { useSelectedCard } from './useSelectedCard';

const getBenefits = ({ profileBenefits }: RootState, card: string) =>
  profileBenefits.benefits.data.find(({ tierId }) => tierId === card)?.benefits;

const isLoadingBenefits = ({ profileBenefits }: RootState) =>
  profileBenefits.benefits.isRetrievingBenefits;

const getCardOffer = ({ profileBenefits: { cobrandAcquisition: offer } }: RootState) =>
  offer.isRetrievingCobrandAcquisition ? null : offer.data;

export const MyProfilePage = ({ member }: { member: UserProfileUIModel }) => {
  const componentId = useScreenId();
  const { account, emailVerified, passengerData } = member;
  const hasCardOffer =
    useSelector(getStorefront) === 'mx' && account.cobrandCardCollection.items.length === 0;
  useProfileRequests(hasCardOffer);

  const cards = getMemberCards(account);
  const { index, setIndex, selected, isSettling } = useSelectedCard(cards);
  const benefits = useSelector((state: RootState) => getBenefits(state, selected.code));
  const shownBenefits = useDeferredValue(benefits, undefined);
  const isLoading = useSelector(isLoadingBenefits);
  const offer = useSelector(getCardOffer);
  const hasSeenOnboarding = useSelector(({ profile }: RootState) => profile.hasFinishedOnboarding);

  const scrollRef = useRef<ScrollView>(null);
  const [cardsLayout, setCardsLayout] = useState<LayoutRectangle>();
  const [benefitsLayout, setBenefitsLayout] = useState<LayoutRectangle>();

  return (
    <Page
      padded={false}
      collapsingHeader={useProfileHeader(member)}
      scrollRef={scrollRef}
      style={styles.page}
    >
      <ProfileCardsCarousel
        {...{ cards, index, selected }}
        name={passengerData.getShortName()}
        balance={account.balance}
        onSnap={setIndex}
        onLayout={({ nativeEvent }) => setCardsLayout(nativeEvent.layout)}
      />
      {!emailVerified && (
        <UnverifiedEmailNotice
          onPress={() =>
            NavigationService.push(componentId, {
              screen: ScreenNames.MY_PROFILE_MY_PROFILE_INFORMATION,
            })
          }
        />
      )}
      <View onLayout={({ nativeEvent }) => setBenefitsLayout(nativeEvent.layout)}>
        {isLoading ? (
          <Spinner color="QV_LIGHT_BLUE" />
        ) : (
          <TransitionView to={{ opacity: isSettling ? 0 : 1 }} duration={450}>
            <BenefitListsContainer
              key={selected.code}
              card={selected}
              benefits={shownBenefits ?? []}
            />
          </TransitionView>
        )}
      </View>
      {hasCardOffer && offer && <CobrandCardPromotionBanner offer={offer} />}
      {!hasSeenOnboarding &&
        !isLoading &&
        benefits &&
        benefits.length > 0 &&
        cardsLayout &&
        benefitsLayout && (
          <OnboardingBubblesContainer
            scrollRef={scrollRef}
            cards={cardsLayout}
            benefits={benefitsLayout}
          />
        )}
    </Page>
  );
};

const styles = StyleSheet.create({ page: { gap: 20 } });
