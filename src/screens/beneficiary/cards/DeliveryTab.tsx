/*
 * Hands over the ticked cards to the member who has authenticated. If no photo is needed, the
 * delivery is sent as soon as the authentication is accepted. Otherwise Handover collects a photo
 * first, and its button sends the same kind of request. The reply opens a sheet, and closing it
 * either reads the family again after a refusal or leaves for the dashboard.
 */
import { useNavigation } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { SendButton } from '@/components/fields/MissingInfo';
import { NextStep } from '@/components/NextStep';
import { ResultSheet } from '@/components/ResultSheet';
import type { Identity } from '@/features/aadhaarExchange/machine';
import { LivePhoto } from '@/features/livePhoto/LivePhoto';
import { isDelivered } from '@/features/member/memberStrip';
import { useAppState } from '@/Store/store';
import { useChosenCodes } from '@/Store/useChosenCodes';
import { useStrings } from '@/Store/useStrings';
import type { TabProps } from '@/screens/beneficiary/OperatorActionView/tabProps';
import { CallFailure } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import { startAgainAt } from '@/services/navigation';
import { once } from '@/services/queries';
import { CardFamilyView } from './CardFamilyView';
import { deliveryRequest, needsPhoto } from './delivery';
import { type CardsInHand, useCardFamily } from './useCardFamily';

/** One member of a family receives printed cards, their own or those of others. */
export function DeliveryTab({ member, tab }: TabProps): ReactElement {
  const chosen = useChosenCodes();
  const { userid } = useAppState('decryptResponse');
  // Kept apart from the reply, because the reply is still there after the sheet has been closed.
  const [isTold, setIsTold] = useState(false);
  const { data, mutate } = useMutation({
    mutationFn: kwyx.updateCardDelivery,
    // A refusal by the server arrives here too, as a reply with success 'Failed'. The sheet tells
    // the two apart, so it is opened for both.
    onSuccess: () => setIsTold(true),
    onError: (error) => {
      // Unless the call had no effect, the cards may have been delivered although it failed. So the family is read
      // again.
      if (!(error instanceof CallFailure && error.isVoid)) {
        // This function is declared further down, which works because the handler runs only after
        // the render has finished.
        refresh();
      }
    },
  });
  // The photo is an empty text when the cards don't need one.
  const deliver = (identity: Identity, hand: CardsInHand, photo = ''): void =>
    mutate(deliveryRequest(hand, identity, photo, chosen));
  // An empty user id is passed as null.
  const family = useCardFamily(member, {
    schemeCode: chosen.selectedSchemeCode,
    userId: userid || null,
    purpose: 'D',
    // Uses the hand it is given, so the ticks that are checked are the same ones that are sent.
    // With no card ticked, or with a photo still to be taken, nothing is sent here and Handover
    // takes over.
    onAccepted: (identity, hand) => {
      if (hand.ticked.length > 0 && !needsPhoto(hand)) {
        deliver(identity, hand);
      }
    },
  });
  // The test passed along holds for members whose card isn't yet delivered, as judged for this
  // tab.
  const refresh = (): void => family.refresh((holder) => !isDelivered(tab, holder));
  const { identity } = family.exchange.state;
  // Before the first reply there is no data and this is false, but the sheet isn't open then
  // either.
  const isRefused = data?.success === 'Failed';
  return (
    <CardFamilyView family={family} tab={tab}>
      {identity && (
        <Handover
          hand={family}
          // The photo shows the ticked cards. If others are ticked, a new photo is needed.
          key={family.ticked.map(({ cardNo }) => cardNo).join()}
          onDeliver={once((photo) => deliver(identity, family, photo))}
        />
      )}
      <ResultSheet
        message={
          isRefused
            ? `Your request was unsuccessful. ${data.errormessage ?? ''}`
            : 'Miravel Card delivered successfully.'
        }
        onClose={() => {
          // Closes the sheet in both cases. After a refusal the user stays on this tab, so the
          // sheet would otherwise cover the family that is read again.
          setIsTold(false);
          if (isRefused) {
            refresh();
          } else {
            startAgainAt('DashboardScreen');
          }
        }}
        open={isTold}
        outcome={isRefused ? 'failure' : 'success'}
      />
    </CardFamilyView>
  );
}

interface HandoverProps {
  /**
   * The ticked cards decide both whether a photo is asked for and whether there is anything to
   * deliver.
   */
  hand: CardsInHand;
  onDeliver: (photo: string) => void;
}

/**
 * Keeps the photo in its own state. That is why the key set by DeliveryTab works: with another key
 * React mounts this anew, and the photo starts out empty. Without ticked cards there is no button
 * to deliver.
 */
function Handover({ hand, onDeliver }: HandoverProps): ReactElement {
  const strings = useStrings();
  const navigation = useNavigation();
  const [photo, setPhoto] = useState('');
  // The same rule decides in onAccepted whether to send at once, so the two have to stay in
  // agreement.
  const isPhotoNeeded = needsPhoto(hand);
  return (
    <NextStep>
      {isPhotoNeeded && (
        <Card title="Upload Photograph">
          <LivePhoto isWhole={hand.ticked.length === 1} photo={photo} setPhoto={setPhoto} />
          <AppText kind="label" tone="quiet">
            {[
              strings.note,
              `1. ${strings.note1}`,
              `2. ${strings.note2}`,
              `3. ${strings.note3}`,
            ].join('\n')}
          </AppText>
        </Card>
      )}
      {hand.ticked.length > 0 && (
        <SendButton
          icon="local-shipping"
          missing={isPhotoNeeded && photo === '' ? [strings.pleasecaptureyourphoto] : []}
          onPress={() => onDeliver(photo)}
          title={strings.deliver}
        />
      )}
      <Button kind="outline" onPress={() => navigation.goBack()} title={strings.cancel} />
    </NextStep>
  );
}
