import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { BottomTabMenu } from '../../components/BottomTabMenu';
import {
  HeaderBarSmall,
  TopContainerNew,
  TopContainerWithTitle,
} from '../../components/HeaderBand';
import { useAppState } from '../../Store/store';

export function DisplaySection(): ReactElement {
  const navigation = useNavigation();
  const tab = useAppState('selectedMenuTab');
  return (
    <>
      <HeaderBarSmall navigation={navigation} title="Redo e-KYC" />
      <TopContainerWithTitle title="Services" />
      <TopContainerNew />
      <BottomTabMenu selectedMenuTab={tab} />
    </>
  );
}
