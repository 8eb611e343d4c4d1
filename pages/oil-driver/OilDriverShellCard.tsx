/*
 * Loads the driver's cards for partner stations and draws a card face for each. The request's
 * state selects between a loading view, a failure view with a retry, and the list, which shows a
 * message if it is empty. A card's button passes the whole card on to the page with its
 * transactions.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { CardFace } from '@/business/cards';
import { formatYuanIfKnown } from '@/business/oil';
import { LoadFailed, Loading, QVEmpty, useServerData } from '@/common';

import { formatShellCardLabel } from './shell';

/** The driver's fuel cards for partner stations, each with a button that opens its transactions. */
export function OilDriverShellCard() {
  const { data, loading, failed, failureReason, reload } = useServerData(api.energy.queryUserAccountList, {});
  // Both early returns apply only without data, so a list that is present stays on screen while
  // loading or after a failure.
  if (!data && loading) return <Loading />;
  if (!data && failed) return <LoadFailed reason={failureReason} onRetry={reload} />;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.cards}>
      {(data ?? []).map((card) => {
        const openRecords = () => goTo('OilDriverShellCardRecord', { driverInfo: card });
        // A missing state counts as 1, so only a card with a different state is disabled. Empty
        // parts of the name are dropped, which avoids a blank line.
        return (
          <CardFace
            key={card.userAccountId}
            companyName={[formatShellCardLabel(card), card.entName].filter(Boolean).join('\n')}
            amount={formatYuanIfKnown(card.balanceMoney) ?? '--'}
            disable={(card.state ?? 1) !== 1}
            footer={[{ text: '油卡明细', onClick: openRecords }]}
          />
        );
      })}
      {data?.length ? null : <QVEmpty emptyImg="empty02" desc="您暂时还没有油卡噢~" boxStyle={styles.empty} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  cards: { padding: px2dp(32), gap: px2dp(28) },
  empty: { marginTop: px2dp(180) },
});
