import type { ComponentType } from 'react';
import type { SectionProps } from '../useCase';
import type { Section } from '../view';
import { AmountSection } from './AmountSection';
import * as lists from './lists';
import { ReferralSection } from './ReferralSection';

/** The components of the steps that don't consist of forms. */
export const bodies: Readonly<Partial<Record<Section, ComponentType<SectionProps>>>> = {
  past: lists.PastCases,
  log: lists.Log,
  diagnosis: lists.Diagnoses,
  referral: ReferralSection,
  treatments: lists.Treatments,
  implants: lists.Implants,
  investigations: lists.Investigations,
  erupi: lists.Erupi,
  careteam: lists.CareTeam,
  amount: AmountSection,
};
