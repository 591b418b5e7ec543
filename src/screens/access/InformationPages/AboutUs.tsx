/*
 * Puts a fixed list of paragraphs about the scheme on one card inside the shared information
 * frame. The title follows the chosen language through useStrings, while the paragraphs are plain
 * English text.
 */
import type { ReactElement } from 'react';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useStrings } from '@/Store/useStrings';
import { InformationPage } from './InformationPage';

/**
 * Each text also serves as its React key, so no two paragraphs may be the same.
 */
const paragraphs = [
  'Revoz is the national health-insurance scheme. It covers families whom the government’s lists name as eligible, from the newborn child to the grandparents.',
  'The Velidor agency (ZANDOR) runs the scheme for the government, together with the health agencies of the states.',
  'This app makes the scheme’s card, the Miravel card. With it, a family is treated free of charge in the hospitals of the scheme, for up to 5 lakh rupees.',
  'It is the scheme’s official app. Beneficiaries, operators, hospitals and everybody else who works with the scheme can reach the card by it themselves.',
];

export const AboutUs = (): ReactElement => (
  <InformationPage icon="info" title={useStrings().aboutRevoz}>
    <Card>
      {paragraphs.map((text) => (
        <AppText key={text} tone="quiet">
          {text}
        </AppText>
      ))}
    </Card>
  </InformationPage>
);
