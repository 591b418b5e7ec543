import type { Identity } from '@/features/aadhaarExchange/machine';
import type { DeliveryRequest } from '@/services/kwyx';
import type { ChosenCodes } from '@/settings/schemes';
import type { CardsInHand } from './useCardFamily';

/**
 * Whether a photo has to show who takes the cards. It isn't needed if a member takes only their own card, because they
 * have just proven who they are.
 */
export const needsPhoto = ({ ticked, person }: CardsInHand): boolean =>
  ticked.some((member) => member !== person);

export const deliveryRequest = (
  hand: CardsInHand,
  { mode, transactionid }: Identity,
  photo: string,
  { selectedSchemeCode, benSelectedStateCode }: ChosenCodes,
): DeliveryRequest => ({
  programIds: hand.ticked.map(({ cardNo }) => cardNo),
  photo: needsPhoto(hand) ? photo : null,
  schemeCd: selectedSchemeCode,
  stateCd: benSelectedStateCode,
  authDtls: { userProgramId: hand.person?.cardNo, authMode: mode, txn: transactionid },
});
