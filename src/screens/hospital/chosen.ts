import { useState } from 'react';
import { store, useAppState } from '@/Store/store';
import type { BeneficiarySearchRecord, CaseRecord } from '@/services/replies/hospitalReplies';

/**
 * The case that a screen was opened for. It is read only once, because the patient search writes to the same place
 * later.
 */
export const useOpenedCase = (): CaseRecord =>
  useState(() => store.getState().selectedBeneficiaryData as CaseRecord)[0];

/** The patient whom the search has found, and who is to be registered. */
export const useChosenPatient = (): BeneficiarySearchRecord =>
  useAppState('selectedBeneficiaryData') as BeneficiarySearchRecord;
