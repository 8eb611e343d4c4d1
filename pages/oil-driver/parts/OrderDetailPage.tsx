/*
 * Lays out a detail page for any kind of order. The caller passes the loading result and a
 * function `toDetails`, which turns the loaded order into plain display data. The header is drawn
 * outside `Loaded`, so the back button is there even while no order has arrived. The rest is drawn
 * by `OrderContent` once `Loaded` hands over the order.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BackImageOn, DashLine, type LabelRow, LabelRows, Loaded, Text, useHeaderInsetStyle } from '@/common';
import { Picture, type PictureName } from '@/images';

/**
 * What the page needs to know about an order, independent of the order's own type.
 */
type OrderDetails = {
  state?: { icon: PictureName; text: string };
  /**
   * `false` is allowed so that a caller can write `condition && row` for an optional field.
   */
  rows: readonly (LabelRow | false)[];
  /**
   * The amount is shown exactly as given, so the caller formats it, currency sign included.
   */
  total: readonly [label: string, amount: string];
  buttons?: ReactNode;
};

/**
 * `Order` is inferred from `result`, which ties the argument of `toDetails` to the loaded data.
 */
type OrderDetailPageProps<Order> = {
  /** The result of `useServerData`. */
  result: { data?: Order; loading: boolean; reload: () => unknown };
  /**
   * Runs twice in a render with data, for the header and for the content, so it must be cheap and
   * free of side effects.
   */
  toDetails: (order: NonNullable<Order>) => OrderDetails;
  onBack: () => unknown;
};

/**
 * The buttons stand outside the scroll view, so they stay in place while a long list of fields
 * scrolls.
 */
const OrderContent = ({ rows, total, buttons }: OrderDetails) => (
  <>
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.card}>
        <Text style={styles.title}>订单明细</Text>
        <LabelRows rows={rows} />
        <DashLine />
        <View style={styles.total}>
          <Text style={styles.label}>{total[0]}</Text>
          <Text style={styles.amount}>{total[1]}</Text>
        </View>
      </View>
    </ScrollView>
    {buttons ? <View style={styles.buttons}>{buttons}</View> : null}
  </>
);

/** A fuel card order: its state on a golden header, its fields and its total. */
export function OrderDetailPage<Order>({ result, toDetails, onBack }: OrderDetailPageProps<Order>) {
  const headerInset = useHeaderInsetStyle();
  // Stays undefined until data exists, because `toDetails` accepts only a loaded order. The header
  // then shows neither icon nor text.
  const state = result.data ? toDetails(result.data).state : undefined;
  return (
    <View style={styles.page}>
      <LinearGradient colors={['#C9A468', '#A5825B']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={headerInset}>
        <BackImageOn icon="white" onClick={onBack} />
        <View style={styles.state}>
          {state ? <Picture name={state.icon} /> : null}
          <Text style={styles.stateText}>{state?.text}</Text>
        </View>
      </LinearGradient>
      <Loaded result={result}>{(order) => <OrderContent {...toDetails(order)} />}</Loaded>
    </View>
  );
}

/**
 * The `minHeight` of `state` keeps the header from collapsing while there is no state to show.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  state: {
    minHeight: px2dp(140),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    paddingHorizontal: px2dp(40),
    paddingBottom: px2dp(40),
  },
  stateText: { fontSize: px2dp(40), fontWeight: 'bold', color: '#FFF' },
  content: { padding: px2dp(24) },
  card: { padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  title: { marginBottom: px2dp(12), fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingTop: px2dp(20) },
  label: { fontSize: px2dp(28), color: Colors.text5 },
  amount: { fontSize: px2dp(36), fontWeight: 'bold', color: Colors.text6 },
  buttons: { flexDirection: 'row', gap: px2dp(20), padding: px2dp(24), backgroundColor: Colors.fill1 },
});
