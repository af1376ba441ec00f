/*
 * Asks for one to five stars and, when few are given, for words. The state alone decides what
 * shows: a tap sets `stars`, the next render calls `requiresFeedback`, and the result is either
 * the star row with its buttons or a text box. One to three stars bring up the box at once,
 * without a press on the send button; four or five leave the row in place. `sendFeedback` resets
 * the stars and then closes, while the other ways out close without touching the state.
 */
import { StyleSheet, Text, TextInput, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { ButtonIcon } from '#/components/controls/button-icon';
import { Touchable } from '#/components/controls/touchable';
import { NavigationService } from '#/config/NavigationService';
import { PageComponent } from '#/config/PageComponent';
import { colors, fonts, metrics } from '#/config/theme';
import type { KeyEnding } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

/**
 * Merges the screen into the shared `ScreenProps` interface, so that APP_FEEDBACK is a known
 * screen name whose opener has no props to pass.
 */
declare module '#/config/ScreenProps' {
  interface ScreenProps {
    APP_FEEDBACK: NoProps;
  }
}

interface AppFeedbackProps {
  componentId: string;
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

interface AppFeedbackState {
  /** From 1 to 5; 0 before any is chosen. */
  stars: number;
  /**
   * Mirrors the text box on each keystroke, since the input is controlled: without the update in
   * `onChangeText`, typed letters would not stay.
   */
  feedback: string;
}

const STARS = [1, 2, 3, 4, 5];
/**
 * The limit itself counts as low in `requiresFeedback`: three stars open the text box, four do
 * not.
 */
const LOW_RATING = 3;

/**
 * Callers give only the end of the key, which the type checks: `say('STARS', { stars: 4 })` reads
 * NATIVE_APP_FEEDBACK_STARS with 4 as its value.
 */
const say = (key: KeyEnding<'NATIVE_APP_FEEDBACK_'>, values?: { stars: number }): string =>
  TranslateManager.get(`NATIVE_APP_FEEDBACK_${key}`, values);

/** Five stars for the app, and room for words when there are few. What is written stays here. */
export default class AppFeedback extends PageComponent<AppFeedbackProps, AppFeedbackState> {
  static displayName = 'AppFeedback';

  /**
   * A getter looks the title up whenever it is read. A plain static field would keep the text from
   * the moment when the class was loaded.
   */
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_PAGETITLE_APP_FEEDBACK') };
  }

  override pageName = 'appFeedback';
  override state: AppFeedbackState = { stars: 0, feedback: '' };

  /**
   * Fills the row up to the chosen star: with 4 chosen, stars 1 to 4 are highlighted and 5 is not.
   * With 0, none is.
   */
  isHighlighted = (star: number): boolean => star <= this.state.stars;

  /**
   * The lower bound keeps the text box away before a choice: 0 gives false, 1 to 3 give true, 4
   * and 5 give false.
   */
  requiresFeedback = (): boolean => this.state.stars > 0 && this.state.stars <= LOW_RATING;

  /**
   * An arrow field, as are the other handlers, because buttons call it without the instance and
   * `this` must still be the page.
   */
  close = () => NavigationService.dismissModal(this.props.componentId);

  assessPoints = () =>
    this.state.stars >= LOW_RATING ? this.submitToStore() : this.askForFeedback();

  /** The app stands in no store yet, so there is no rating form to open. */
  submitToStore = (): void => undefined;

  /** Fewer stars show the text box by themselves. */
  askForFeedback = (): void => undefined;

  /**
   * Setting `stars` to 0 makes `requiresFeedback` false, so the star row is back if the page
   * renders again before it is gone. `feedback` keeps its text.
   */
  sendFeedback = () => {
    this.setState({ stars: 0 });
    return this.close();
  };

  /**
   * Shown only while `stars` is 0, 4 or 5. A tap on one of the first three stars replaces this
   * whole row, buttons included, with the text box.
   */
  renderStars() {
    return (
      <>
        <View style={styles.stars}>
          {STARS.map((star) => (
            <Touchable
              key={star}
              onPress={() => this.setState({ stars: star })}
              accessibilityLabel={say('STARS', { stars: star })}
              aria-selected={this.isHighlighted(star)}
              style={[styles.star, this.isHighlighted(star) && styles.highlighted]}
            >
              <Text style={styles.starSign}>★</Text>
            </Touchable>
          ))}
        </View>
        <ButtonGeneral onPress={this.assessPoints}>{say('SEND')}</ButtonGeneral>
        <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={this.close}>
          {say('NO_THANKS')}
        </ButtonGeneral>
        <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={this.close}>
          {say('LATER')}
        </ButtonGeneral>
      </>
    );
  }

  /**
   * The cross stands outside the choice between stars and text box, because the text box has no
   * button of its own for leaving without sending.
   */
  override render() {
    return (
      <View style={styles.page}>
        <View style={styles.titleRow}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {say('TITLE')}
          </Text>
          <ButtonIcon
            icon="CROSS"
            color="QV_BRAND_BLUE"
            fontSize={17}
            lineHeight={17}
            onPress={this.close}
          />
        </View>
        {this.requiresFeedback() ? (
          <>
            <TextInput
              multiline
              numberOfLines={4}
              accessibilityLabel={say('WORDS')}
              placeholder={say('WORDS')}
              placeholderTextColor={colors.GREY}
              value={this.state.feedback}
              onChangeText={(feedback) => this.setState({ feedback })}
              style={styles.words}
            />
            <ButtonGeneral onPress={this.sendFeedback}>{say('SEND_WORDS')}</ButtonGeneral>
          </>
        ) : (
          this.renderStars()
        )}
      </View>
    );
  }
}

/**
 * A star is a circle, as its radius is half its width, and it may shrink: five stars of 60, four
 * gaps of 4 and the page padding of 32 need 348 points. On a narrower page `flexShrink` makes them
 * smaller and `aspectRatio` keeps them square.
 */
const styles = StyleSheet.create({
  page: { flex: 1, width: metrics.width, padding: 16, gap: 16, backgroundColor: colors.WHITE },
  titleRow: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT,
    fontSize: metrics.fontXLarge,
    color: colors.QV_BRAND_BLUE,
  },
  stars: { flexDirection: 'row', justifyContent: 'space-between', gap: 4 },
  star: {
    flexShrink: 1,
    width: 60,
    aspectRatio: 1,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.GREY_BACKGROUND,
  },
  highlighted: { backgroundColor: colors.QV_YELLOW },
  starSign: { fontSize: 28, color: colors.QV_BRAND_BLUE },
  words: {
    minHeight: 110,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.GREY_LIGHT,
    textAlignVertical: 'top',
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontMedium,
    color: colors.QV_BRAND_BLUE,
  },
});
