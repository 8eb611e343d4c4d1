import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { CardFace } from '@/business/cards';
import { QVListView, Touchable } from '@/common';

import { isSharedCardDisabled, type OwnerCard, toCardFaceProps } from './ownerCards';

const list = {
  ...lists.repair.pageOilEmpower,
  pageSize: 15,
} as const;

/** The repair cards that belong to the user as a vehicle owner, and those that other owners share with them. */
export const WlRepair = observer(function WlRepair() {
  const { custId } = useStore().userStore.userBaseInfo;
  const renderCard = (cardData: OwnerCard) => (
    // A blocked card can be opened, too: its page shows what was paid with it.
    <Touchable accessibilityRole="button" onPress={() => goTo('WlRepairCardDetails', { cardData })} style={styles.card}>
      <CardFace {...toCardFaceProps(cardData)} disable={isSharedCardDisabled(cardData)} />
    </Touchable>
  );
  return (
    <View style={styles.page}>
      <QVListView
        {...list}
        params={{ custId }}
        noMoreText="没有更多数据了"
        loadingTilte="正在加载更多数据.."
        renderRow={renderCard}
        emptyText="您暂时还没有修理卡哦~"
        emptyImg="empty08"
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  card: { margin: px2dp(32), marginBottom: 0 },
});
