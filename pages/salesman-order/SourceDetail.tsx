/*
 * Shows one cargo source and leads to the forms that edit it or create an order from it. The page
 * displays the result of its own request, but neither button passes that copy on: both go through
 * `openWithLatestSource`, which fetches the source again and opens the form only if that succeeds.
 * A `refrashTransportList` event reloads the displayed copy.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip, useDeviceEvent } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar, EditButton, Loaded, QVHeader, SectionCard, Text, useServerData } from '@/common';

import type { GoodsSource } from './goodsSource';
import { CargoOwnerCard, formatGoods, LastEditFooter, PointsCard, VehicleRequirementsCard } from './parts/details';

/**
 * Keyed by status. `undefined` is part of the type so that a status without an entry has to be
 * handled.
 */
const states: Record<string, { name: string; color: string } | undefined> = {
  1: { name: '已确认', color: Colors.danger4 },
  2: { name: '未确认', color: Colors.text3 },
};

const SourceSections = ({ source }: { source: GoodsSource }) => {
  const state = states[String(source.status)];
  // Loading places come before unloading places, and a missing list counts as empty.
  const places = [...(source.installAddressList ?? []), ...(source.offAddressList ?? [])];
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.numberRow}>
        <Text selectable style={styles.text}>{`货源编号：${source.sourceCode ?? ''}`}</Text>
        {state ? <Text style={[styles.text, { color: state.color }]}>{state.name}</Text> : null}
      </View>
      <SectionCard title="货物信息">
        <Text style={styles.text}>{formatGoods(source)}</Text>
      </SectionCard>
      <CargoOwnerCard
        name={source.ownerName}
        avatarId={source.avatarId}
        type={Number(source.ownerType) === 1 ? '个人' : '企业'}
      />
      <VehicleRequirementsCard {...source} />
      {/* In a source, `name` is the name of the place. `PointsCard` would show it as the name of the contact. */}
      <PointsCard points={places.map((place) => ({ ...place, name: '' }))} />
      <LastEditFooter {...source} />
    </ScrollView>
  );
};

/** The details of a cargo source, with buttons to edit it and to create an order from it. */
export function SourceDetail({ route }: ScreenProps<'SourceDetail'>) {
  const { id } = route.params;
  const result = useServerData(api.salesman.getSourceDetail, id);
  const { reload } = result;
  // The event's value is ignored here, although `SourceMain` uses it to choose a tab.
  useDeviceEvent('refrashTransportList', () => void reload());

  /**
   * Opens a form with the latest version of the source, because a colleague may have changed it since the page loaded.
   */
  async function openWithLatestSource(openForm: (source: GoodsSource) => void) {
    const reply = await requireData(api.salesman.getSourceDetail(id));
    // On failure the user stays here and sees the message, because opening the form with the
    // displayed copy could show outdated data.
    if (!reply.success) return tip(reply.msg);
    openForm(reply.data);
  }
  // `detail` is the fresh reply, so the edit form's comparison on submit starts from the version
  // fetched at this tap.
  const openEditForm = () => openWithLatestSource((detail) => goTo('AddOrEditSource', { detail, type: 'edit' }));
  // The order form opens in add mode with the source as its starting data, marked by `addType`.
  const openOrderForm = () =>
    openWithLatestSource((detail) => goTo('AddOrEditOrder', { detail, type: 'add', addType: 'source' }));

  return (
    <View style={styles.page}>
      <QVHeader title="货源详情" renderRight={() => <EditButton onClick={openEditForm} />} />
      <View style={styles.body}>
        <Loaded result={result}>{(source) => <SourceSections source={source} />}</Loaded>
      </View>
      <BottomSubmitBar title="创建订单" onSubmit={openOrderForm} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  body: { flex: 1 },
  content: { gap: px2dp(24), padding: px2dp(24), paddingBottom: px2dp(48) },
  numberRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px2dp(16) },
  text: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
