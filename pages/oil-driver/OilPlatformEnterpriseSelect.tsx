import { View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { QVHeader } from '@/common';

import { CardPriorityList } from './parts/CardPriorityList';
import { PetroChinaAccountPicker } from './parts/PetroChinaAccountPicker';

/**
 * Lets the driver select their current account for PetroChina stations, or decide which of their cards is used first at
 * the platform's own stations.
 */
export const OilPlatformEnterpriseSelect = ({ route: { params } }: ScreenProps<'OilPlatformEnterpriseSelect'>) => (
  <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
    <QVHeader title={params.current ? '油卡管理' : '选择油卡'} />
    {params.current ? (
      <CardPriorityList />
    ) : (
      <PetroChinaAccountPicker initialId={params.currentEnterprise?.userAccountId} />
    )}
  </View>
);
