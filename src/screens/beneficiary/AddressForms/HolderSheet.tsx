/*
 * Shows a modal with the state, name, family ID and card number of a person who already holds a
 * card. It keeps no state: the caller's `holder` alone decides whether it is open.
 */
import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { PrimaryModal } from '@/components/PrimaryModal';
import type { EntityRoleRecord } from '@/Store/records';
import type { CardHolder } from '@/services/replies/aadhaarReplies';
import { Fact, Facts, stateNameOf } from './facts';

interface Props {
  /**
   * Undefined keeps the modal closed and without content.
   */
  holder: CardHolder | undefined;
  state: EntityRoleRecord;
  /**
   * Has to clear `holder`, because pressing OK closes nothing by itself.
   */
  onClose: () => void;
}

/** Tells the user who already has a card under the typed Aadhaar number. */
export const HolderSheet = ({ holder, state, onClose }: Props): ReactElement => (
  <PrimaryModal
    childView={
      holder && (
        <Facts>
          <Fact name="STATE :" value={stateNameOf(state)} />
          <Fact name="NAME :" value={holder.name} />
          <Fact name="FAMILY ID :" value={holder.familyId} />
          <Fact name="CARD NO :" value={holder.cardNo} />
        </Facts>
      )
    }
    footer={<Button onPress={onClose} title="OK" />}
    hideCloseButton
    open={holder !== undefined}
    title="Beneficiary already exists on REVOZ"
  />
);
