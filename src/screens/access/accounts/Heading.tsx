import type { ReactElement } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';

/** The heading of a part of a form. `line` is a greeting below the title. */
export const Heading = ({ title, line }: { title: string; line?: string }): ReactElement => (
  <View>
    <AppText accessibilityRole="header" kind="title" strong tone="accent">
      {title}
    </AppText>
    {line && <AppText tone="quiet">{line}</AppText>}
  </View>
);
