import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { settings } from '@/app/config';
import { useEffectOnce } from '@/app/host';
import {
  goBack,
  messageBox,
  pushPage,
  remountPages,
  runCancellable,
  type ScreenProps,
  sendDeviceEvent,
  tip,
} from '@/app/navigation';
import { failureOf, requireData, successReply } from '@/app/request';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar, Loaded, PictureMessage, Row, showFailure, Text, useServerData, withProgress } from '@/common';

import { keepAddresses } from './addressHistory';
import type { CarCounts } from './carCount';
import { AddressSection } from './parts/AddressSection';
import { fieldStyles } from './parts/fieldStyles';
import { GoodsSection } from './parts/GoodsSection';
import { MoreSection } from './parts/MoreSection';
import { ReleaseConfirmModal } from './parts/ReleaseConfirmModal';
import { TermsSection } from './parts/TermsSection';
import { VehicleSection } from './parts/VehicleSection';
import { marked, problemOf, type Section, signedAlready } from './sourceCheck';
import { newSourceForm, type SourceForm } from './sourceForm';
import { formOf, recordOf, type SourceReply, toBeReleased } from './sourceRecord';
import { useReleaseForm } from './useReleaseForm';

/** Status of a source that the platform has to review before carriers see it. */
const toBeReviewed = 5;

/**
 * Returns the latest state of a source. Fails if vehicles have signed up, because their carriers have agreed to its
 * terms.
 */
async function changeable(id: string) {
  const [source, counts] = await Promise.all([
    requireData(api.supply.queryOrderSourceDetailById<SourceReply>({ id })),
    requireData(api.supply.getAllCarAndSurplusNums<Partial<CarCounts>>({ id })),
  ]);
  if (!source.success) return source;
  const { carQuotaSur } = source.data;
  // If the platform refuses to count the vehicles, the source's own count is good enough.
  if (!counts.success && !(counts.code && typeof carQuotaSur === 'number')) return counts;
  const signed = Number(counts.success ? (counts.data.carQuotaSign ?? 0) : carQuotaSur);
  if (signed) return failureOf({ msg: signedAlready(signed) });
  // If the reply to an earlier save was lost, the source may already be awaiting review. `formOf` would then drop its
  // loading days, so pass the source as not yet published.
  return successReply(formOf({ ...source.data, status: toBeReleased }));
}

/** Scrolls to the section that prevents the source from being saved. */
function useSections() {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const sections = useRef<Partial<Record<Section, View | null>>>({});
  return {
    scroll,
    content,
    section: (name: Section) => (view: View | null) => void (sections.current[name] = view),
    goToSection: (name: Section) =>
      content.current &&
      sections.current[name]?.measureLayout(content.current, (_x, y) => scroll.current?.scrollTo({ y })),
  };
}

/** `changedId` is the id of the source that is being edited. Without it, the form publishes a new source. */
const ReleaseForm = observer(function ReleaseForm({ first, changedId }: { first: SourceForm; changedId?: string }) {
  const { userStore, authorityStore } = useStore();
  const { enterpriseInfo, specialEnterpriseIdList } = userStore;
  const { enterpriseId } = enterpriseInfo;
  const takesDeposit = specialEnterpriseIdList.some((id) => id === enterpriseId);
  const release = useReleaseForm(first);
  const { form, change } = release;
  const [isAsking, setIsAsking] = useState(false);
  const [isChecked, setIsChecked] = useState(false);
  const { scroll, content, section, goToSection } = useSections();
  // The home pages open this form for every user. If the user has no company, suggest joining one immediately, so that
  // they don't fill in the form for nothing.
  useEffectOnce(() => void authorityStore.haveNoEnterprise());

  function check() {
    change(marked(form));
    setIsChecked(true);
    const problem = problemOf(form, takesDeposit);
    if (!problem) return setIsAsking(true);
    if (problem.lacksUnits) void release.retryUnits?.();
    goToSection(problem.at);
    if (problem.asks) messageBox({ title: '提示', text: problem.text, okText: '确定' });
    else tip(problem.text);
  }

  async function save() {
    setIsAsking(false);
    const reply = await withProgress('努力加载中...', async () => {
      const present = changedId ? await runCancellable(() => changeable(changedId)) : undefined;
      if (present?.success === false) return present;
      const whole = await release.whole(present?.data);
      if (!whole) return;
      const problem = present && problemOf(whole, takesDeposit);
      if (problem) return failureOf({ msg: problem.text });
      const record = recordOf(whole, { id: changedId, enterpriseId, status: toBeReviewed });
      return api.supply.insertOrUpdateOrderSource(record);
    });
    if (!reply) return;
    if (!reply.success) {
      return changedId
        ? tip(reply.msg)
        : showFailure(reply, () => pushPage('SupplySharingMyPublishEnt'), tip, '货源可能已经发布');
    }
    await keepAddresses([...form.installAddressList, ...form.offAddressList]);
    sendDeviceEvent('refrashMainSourceList');
    // Reset the user's lists: their scroll position or filter might hide the new source.
    if (!changedId) remountPages('SupplySharingMyPublish', 'SupplySharingMyPublishEnt');
    goBack();
  }

  return (
    <View style={styles.page}>
      <ScrollView ref={scroll} keyboardShouldPersistTaps="handled">
        <View ref={content}>
          {changedId && form.reason ? <Text style={styles.reason}>{`审核未通过：${form.reason}`}</Text> : null}
          {form.sourceType === 2 ? (
            <Row label="货源类型" right={<Text style={styles.type}>公铁联运</Text>} style={fieldStyles.row} />
          ) : null}
          <View ref={section('places')}>
            <AddressSection {...release} />
          </View>
          <View ref={section('goods')}>
            <GoodsSection {...release} isChecked={isChecked} />
          </View>
          <View ref={section('vehicles')}>
            <VehicleSection {...release} />
          </View>
          <View ref={section('terms')}>
            <TermsSection {...release} takesDeposit={takesDeposit} />
          </View>
          <MoreSection {...release} />
          <View style={styles.end} />
        </View>
      </ScrollView>
      <BottomSubmitBar title="发布" onSubmit={check} />
      <ReleaseConfirmModal
        {...form}
        visible={isAsking}
        changeReleaseVisible={() => setIsAsking(false)}
        submitRelease={save}
        cur={form.pricingType}
        time={[form.orderStartTime, form.orderEndTime].join(' 至 ')}
        isServicefee={form.servicefeePayer !== 0}
      />
    </View>
  );
});

/**
 * The form for an existing source. It is shown only after the source has loaded, otherwise the user could save an empty
 * source in its place.
 */
const KnownSource = observer(function KnownSource({ id, isEdit }: { id: string; isEdit: boolean }) {
  const answer = useServerData(() => api.supply.queryOrderSourceDetailById<SourceReply>({ id }));
  const present = useStore().userStore.enterpriseInfo.enterpriseId;
  const { enterpriseId: publisher, enterpriseName } = answer.data ?? {};
  // A message can open this page while the user is acting for another company. The source would then be saved for that
  // company.
  if (isEdit && present && publisher && publisher !== present) {
    const lines = `此货源由${enterpriseName || '其他企业'}发布，请先切换到该企业`;
    return <PictureMessage picture="empty01" lines={lines} style={styles.foreign} />;
  }
  return (
    <Loaded result={answer}>
      {(source) => <ReleaseForm first={formOf(source)} changedId={isEdit ? id : undefined} />}
    </Loaded>
  );
});

/** The form for publishing a cargo source, or for changing or copying an existing one. */
export function SupplySharingReleaseSource({ route: { params } }: ScreenProps<'SupplySharingReleaseSource'>) {
  const { id, type, sourceType } = params;
  if (id) return <KnownSource id={id} isEdit={type === 'edit'} />;
  return <ReleaseForm first={newSourceForm(Number(sourceType) || 1, Boolean(settings.placeService.url))} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  foreign: { paddingVertical: px2dp(120) },
  reason: {
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.danger1,
    fontSize: px2dp(26),
    lineHeight: px2dp(36),
    color: Colors.danger4,
  },
  type: { fontSize: px2dp(30), color: Colors.text6 },
  end: { height: px2dp(40) },
});
