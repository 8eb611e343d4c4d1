/*
 * Shows a searchable list of applications, for whatever row type the caller chooses. The caller
 * supplies the list source, the name of the search field and a function that turns a row into card
 * content, so nothing here looks inside a row. Typing in the search bar changes the request
 * parameters, while a device event calls `_init` on the list through its ref. The state of an
 * application decides which badge and button its card gets: a pending one leads to the caller's
 * audit callback, a rejected one can show its reason.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/endpoint';
import type { DeviceEvents } from '@/app/events';
import { showMessageBox, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type ListHandle, QVListView, SearchFilterBar, Text, WideButton } from '@/common';
import { Picture } from '@/images';

import { cardStyles } from './cardStyles';

/** What the list shows about an application to join the fleet. `state`: 1 = pending, 2 = approved, 3 = rejected. */
export type ApplicationCardContent = {
  /**
   * Any other value, or none, gives a card without a badge or button. The auditor line still
   * appears then, because only state 1 leaves it out.
   */
  state?: number;
  /**
   * A string gets the card's title style. Any other node is rendered as it is and has to bring its
   * own style.
   */
  title: ReactNode;
  /**
   * Each line is also its own React key, so the lines of one card must differ from each other.
   */
  lines: string[];
  auditor?: string;
  reason?: string;
};

type AuditListProps<Row, SearchField extends string> = ListSource<Row, Record<SearchField, string>> & {
  placeholder: string;
  /** The request field for the search text. */
  searchField: SearchField;
  event: keyof DeviceEvents;
  /** Returns what the card for a row shows. */
  toCardContent: (row: Row) => ApplicationCardContent;
  /**
   * Gets the whole row, not the card content made from it, when the button of a pending card is
   * pressed.
   */
  onAudit: (row: Row) => unknown;
};

/**
 * The default turns a missing reason into an empty text, so the dialog still opens.
 */
const showReason = (reason = '') => showMessageBox({ title: '拒绝理由', text: reason, okText: '确定' });

function StateBadge({ state }: { state?: number }) {
  if (state === 2) return <Picture name="iconAdoptGreen" size={px2dp(110)} accessibilityLabel="已通过" />;
  if (state === 3) return <Picture name="iconStampRed" size={px2dp(110)} accessibilityLabel="已拒绝" />;
  return state === 1 ? <Text style={styles.pendingText}>待审核</Text> : null;
}

const ApplicationCard = ({
  state,
  title,
  lines,
  ...application
}: ApplicationCardContent & { onAudit: () => unknown }) => (
  <View style={cardStyles.box}>
    <View style={styles.header}>
      <View style={styles.details}>
        {typeof title === 'string' ? <Text style={cardStyles.title}>{title}</Text> : title}
        {[...lines, ...(state === 1 ? [] : [`审核人：${application.auditor ?? ''}`])].map((line) => (
          <Text key={line} style={cardStyles.line}>
            {line}
          </Text>
        ))}
      </View>
      <StateBadge state={state} />
    </View>
    {state === 1 ? (
      <WideButton text="去审核" variant="pale" onClick={application.onAudit} style={styles.button} />
    ) : null}
    {state === 3 ? (
      <WideButton text="拒绝理由" variant="pale" onClick={() => showReason(application.reason)} style={styles.button} />
    ) : null}
  </View>
);

/**
 * Lists the applications of drivers or vehicles to join the fleet, including those that have already been approved or
 * rejected.
 */
export function AuditList<Row, SearchField extends string>({
  placeholder,
  searchField,
  event,
  toCardContent,
  onAudit,
  ...source
}: AuditListProps<Row, SearchField>) {
  const listRef = useRef<ListHandle>(null);
  const [search, setSearch] = useState('');
  // The ref is read when the event arrives, not when the handler is registered. If no list is
  // mounted at that moment, nothing happens.
  useDeviceEvent(event, () => listRef.current?._init());

  // `params` comes after the spread source, so the search text wins over any `params` in it. The
  // cast is needed because TypeScript widens a computed key of a generic type to a plain string
  // index.
  return (
    <View style={styles.page}>
      <SearchFilterBar placeholder={placeholder} onChange={setSearch} />
      <QVListView
        ref={listRef}
        {...source}
        params={{ [searchField]: search } as Record<SearchField, string>}
        renderRow={(row) => <ApplicationCard {...toCardContent(row)} onAudit={() => onAudit(row)} />}
        emptyText="暂未搜索到相关信息"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  header: { flexDirection: 'row', alignItems: 'flex-start' },
  details: { flex: 1 },
  pendingText: {
    paddingHorizontal: px2dp(16),
    paddingVertical: px2dp(4),
    borderWidth: 1,
    borderColor: '#FFD19C',
    borderRadius: px2dp(8),
    backgroundColor: '#FFF8EB',
    fontSize: px2dp(24),
    color: Colors.warning4,
  },
  button: { height: Math.max(44, px2dp(76)), marginTop: px2dp(20) },
});
