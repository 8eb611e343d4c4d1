import { View } from 'react-native';

import { api } from '@/app/api';
import { Colors } from '@/app/theme';
import { _ } from '@/app/utils';
import { SortableCardList } from '@/business/cards';
import { useServerData } from '@/common';

/** Lets the driver decide which of their repair cards is used first. */
export const RepairCardList = () => (
  <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
    <SortableCardList
      result={useServerData(api.repair.queryUserAccount)}
      saveSortOrder={api.repair.updateCardSort}
      keyOf={({ userAccountId }) => userAccountId}
      nameOf={({ entName }) => entName}
      balanceOf={({ balanceMoney }) => `可用余额: ¥${_.formatPrice(balanceMoney ?? '')}`}
      emptyText="暂无检修卡"
    />
  </View>
);
