import { useState } from 'react';
import { store, useAppState } from '@/Store/store';
import type { BeneficiarySearchRecord, CaseRecord } from '@/services/replies/hospitalReplies';

/** The case that a screen was opened for. Its place in the state is the search's too, so later changes are not its own. */
export const useOpenedCase = (): CaseRecord =>
  useState(() => store.getState().selectedBeneficiaryData as CaseRecord)[0];

/** Whom the search has found and who is to be registered. */
export const useChosenPatient = (): BeneficiarySearchRecord =>
  useAppState('selectedBeneficiaryData') as BeneficiarySearchRecord;
