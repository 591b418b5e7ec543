import type { ReactElement } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';

/** Opens a part of a form, if need be with a line of greeting. */
export const Heading = ({ title, line }: { title: string; line?: string }): ReactElement => (
  <View>
    <AppText accessibilityRole="header" kind="title" strong tone="accent">
      {title}
    </AppText>
    {line && <AppText tone="quiet">{line}</AppText>}
  </View>
);
