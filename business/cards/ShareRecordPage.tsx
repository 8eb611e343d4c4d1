/*
 * Lists the shares of a card and lets the user revoke one or start a new one. The card's
 * `accountCarownerId` selects the records. Each record passes through `getUsage` into a
 * `ShareRecordCard`, whose button leads to a confirmation and only then to `revoke`.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/endpoint';
import { showMessageBox, useBusEvent } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { type ListHandle, QVListView, WideButton } from '@/common';

import type { CardAccountReference } from './apiTypes';
import type { ShareableCard } from './ShareCardForm';
import { type CardUsage, type ShareRecord, ShareRecordCard, usageOf } from './ShareRecordCard';

type ShareRecordPageProps = ListSource<ShareRecord, CardAccountReference> & {
  /**
   * Without an `accountCarownerId` the share button at the bottom is hidden, since a new share
   * needs that account.
   */
  card: ShareableCard;
  getUsage?: (record: ShareRecord) => CardUsage;
  /**
   * Gets the id of the share record, not that of the card.
   */
  revoke: (share: { id: string }) => Promise<ServerReply>;
  /** Explains what happens when the cardholder stops sharing the card with a driver. */
  revokeWarning: string;
  shareButtonText: string;
  onShare: () => unknown;
};

/** The drivers that a card is shared with, and how much each of them has used. */
export function ShareRecordPage(props: ShareRecordPageProps) {
  // Whatever isn't picked out here is spread into `QVListView`, so a new prop of this page must be
  // added to this line to stay out of the list. The props written after the spread, such as
  // `pageSize`, win over those from the caller.
  const { card, getUsage = usageOf, revoke, revokeWarning, shareButtonText, onShare, ...listSource } = props;
  const listRef = useRef<ListHandle>(null);
  // Lets other screens have the list start over after they change the shares. The ref is empty
  // while no list is mounted, hence the optional call.
  useBusEvent('refreshShareRecord', () => listRef.current?._init());

  // Speaks up only on failure. After a success it leaves the list alone; this page calls `_init`
  // only when `refreshShareRecord` arrives.
  async function revokeShare(id: string) {
    const reply = await revoke({ id });
    if (reply.success) return;
    showMessageBox({ title: '提示', text: reply.msg || '回收失败，请重试', okText: '确定', isClickBg: false });
  }
  const confirmRevoke = (id: string) =>
    showMessageBox({
      title: '确认回收授权？',
      text: revokeWarning,
      okText: '确定',
      cancelText: '取消',
      // The request is sent from here, so cancelling leaves the share untouched.
      okFn: () => revokeShare(id),
    });

  return (
    <View style={styles.page}>
      <QVListView
        {...listSource}
        pageSize={4}
        ref={listRef}
        params={{ id: card.accountCarownerId }}
        noMoreText="没有更多数据了"
        loadingTilte="正在加载更多数据.."
        renderRow={(record) => (
          <ShareRecordCard record={record} usage={getUsage(record)} onRevoke={() => confirmRevoke(record.id)} />
        )}
        emptyText="暂无数据"
        emptyImg="empty01"
      />
      {card.accountCarownerId ? (
        <View style={styles.bar}>
          <WideButton text={shareButtonText} onClick={onShare} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  bar: { padding: px2dp(24), backgroundColor: Colors.fill1 },
});
