/*
 * Explains why there are no flights to show and offers the next step. A real failure gets a
 * warning, a retry button and a toned-down button to change the search; an unknown flight or an
 * empty list gets a search icon and the change button alone, as the main action.
 */
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { Page } from '#/components/page/Page';
import { PageMessage } from '#/components/page/PageMessage';
import { useTranslations } from '#/components/text';
import type { Incident } from '#/services/incidents';

/**
 * With this status the server has answered that there is no such flight, so trying again is not
 * offered.
 */
const UNKNOWN_FLIGHT = 404;

interface Props {
  /** Undefined if the server has returned an empty list. */
  failure?: Incident;
  onChangeSearch: () => unknown;
  onTryAgain: () => void;
}

export const NothingFound = ({ failure, onChangeSearch, onTryAgain }: Props) => {
  const t = useTranslations();
  // A failure with status 500 gives true; status 404 or no failure gives false.
  const hasFailed = failure !== undefined && failure.status !== UNKNOWN_FLIGHT;
  return (
    <Page background="white">
      <PageMessage
        icon={hasFailed ? 'WARNING' : 'SEARCH'}
        title={t(hasFailed ? 'NATIVE_FLIGHT_STATUS_FAILED' : 'NATIVE_FLIGHT_STATUS_NOT_FOUND')}
        text={t(
          hasFailed ? 'NATIVE_FLIGHT_STATUS_FAILED_TEXT' : 'NATIVE_FLIGHT_STATUS_NOT_FOUND_TEXT',
        )}
      >
        {hasFailed && (
          <ButtonGeneral onPress={onTryAgain} requireInternet size="big">
            {t('NATIVE_A11Y_TRY_AGAIN')}
          </ButtonGeneral>
        )}
        <ButtonGeneral
          color={hasFailed ? 'QV_LIGHT_BLUE' : 'QV_RED'}
          onPress={onChangeSearch}
          size="big"
          type={hasFailed ? 'outline' : 'solid'}
        >
          {t('NATIVE_FLIGHT_STATUS_CHANGE_SEARCH')}
        </ButtonGeneral>
      </PageMessage>
    </Page>
  );
};
