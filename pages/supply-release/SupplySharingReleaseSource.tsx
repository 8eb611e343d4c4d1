import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { settings } from '@/app/config';
import { useEffectOnce } from '@/app/host';
import {
  goBack,
  pushPage,
  remountPages,
  runCancellable,
  type ScreenProps,
  sendDeviceEvent,
  showMessageBox,
  tip,
} from '@/app/navigation';
import { createRefusal, createSuccessReply, requireData } from '@/app/request';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar, Loaded, PictureMessage, Row, showFailure, Text, useServerData, withProgress } from '@/common';

import { addUsedAddresses } from './addressHistory';
import { AddressSection } from './parts/AddressSection';
import { fieldStyles } from './parts/fieldStyles';
import { GoodsSection } from './parts/GoodsSection';
import { MoreSection } from './parts/MoreSection';
import { ReleaseConfirmModal } from './parts/ReleaseConfirmModal';
import { TermsSection } from './parts/TermsSection';
import { VehicleSection } from './parts/VehicleSection';
import { createSourceForm, type SourceForm } from './sourceForm';
import { toSourceForm, toSourceRecord, unpublishedStatus } from './sourceRecord';
import { useReleaseForm } from './useReleaseForm';
import {
  formatSignedUpMessage,
  markPlacesWithoutRegion,
  type SectionName,
  validateSourceForm,
} from './validateSourceForm';

/** Status of a source that the platform has to review before carriers see it. */
const awaitingReviewStatus = 5;

/**
 * Returns the latest state of a source. Fails if vehicles have signed up, because their carriers have agreed to its
 * terms.
 */
async function fetchEditableForm(id: string) {
  const [sourceReply, countsReply] = await Promise.all([
    requireData(api.supply.queryOrderSourceDetailById({ id })),
    requireData(api.supply.getAllCarAndSurplusNums({ id })),
  ]);
  if (!sourceReply.success) return sourceReply;
  const { carQuotaSur } = sourceReply.data;
  // If the platform refuses to count the vehicles, the source's own count is good enough.
  if (!countsReply.success && (countsReply.isLost || typeof carQuotaSur !== 'number')) return countsReply;
  const signedUpCount = Number(countsReply.success ? (countsReply.data.carQuotaSign ?? 0) : carQuotaSur);
  if (signedUpCount) return createRefusal(formatSignedUpMessage(signedUpCount));
  // If the reply to an earlier save was lost, the source may already be awaiting review. `toSourceForm` would then drop
  // its loading days, so pass the source as not yet published.
  return createSuccessReply(toSourceForm({ ...sourceReply.data, status: unpublishedStatus }));
}

/** Scrolls to the section that prevents the source from being saved. */
function useSectionScroll() {
  const scrollRef = useRef<ScrollView>(null);
  const contentRef = useRef<View>(null);
  const sectionRefs = useRef<Partial<Record<SectionName, View | null>>>({});
  return {
    scrollRef,
    contentRef,
    createSectionRef: (name: SectionName) => (view: View | null) => void (sectionRefs.current[name] = view),
    scrollToSection: (name: SectionName) =>
      contentRef.current &&
      sectionRefs.current[name]?.measureLayout(contentRef.current, (_x, y) => scrollRef.current?.scrollTo({ y })),
  };
}

/** `editedSourceId` is the id of the source that is being edited. Without it, the form publishes a new source. */
const PublishSourceForm = observer(function PublishSourceForm({
  initialForm,
  editedSourceId,
}: {
  initialForm: SourceForm;
  editedSourceId?: string;
}) {
  const { userStore, authorityStore } = useStore();
  const { enterpriseInfo, specialEnterpriseIdList } = userStore;
  const { enterpriseId } = enterpriseInfo;
  const canTakeDeposit = specialEnterpriseIdList.some((id) => id === enterpriseId);
  const releaseForm = useReleaseForm(initialForm);
  const { form, change } = releaseForm;
  const [isConfirming, setIsConfirming] = useState(false);
  const [showsErrors, setShowsErrors] = useState(false);
  const { scrollRef, contentRef, createSectionRef, scrollToSection } = useSectionScroll();
  // The home pages open this form for every user. If the user has no company, suggest joining one immediately, so that
  // they don't fill in the form for nothing.
  useEffectOnce(() => void authorityStore.haveNoEnterprise());

  function checkForm() {
    change(markPlacesWithoutRegion(form));
    setShowsErrors(true);
    const error = validateSourceForm(form, canTakeDeposit);
    if (!error) return setIsConfirming(true);
    if (error.lacksUnits) void releaseForm.retryUnits?.();
    scrollToSection(error.section);
    if (error.showsDialog) showMessageBox({ title: '提示', text: error.text, okText: '确定' });
    else tip(error.text);
  }

  async function save() {
    setIsConfirming(false);
    const reply = await withProgress('努力加载中...', async () => {
      const currentReply = editedSourceId ? await runCancellable(() => fetchEditableForm(editedSourceId)) : undefined;
      if (currentReply?.success === false) return currentReply;
      const mergedForm = await releaseForm.waitForMergedForm(currentReply?.data);
      if (!mergedForm) return;
      const error = currentReply && validateSourceForm(mergedForm, canTakeDeposit);
      if (error) return createRefusal(error.text);
      const record = toSourceRecord(mergedForm, { id: editedSourceId, enterpriseId, status: awaitingReviewStatus });
      return api.supply.insertOrUpdateOrderSource(record);
    });
    if (!reply) return;
    if (!reply.success) {
      return editedSourceId
        ? tip(reply.msg)
        : showFailure(reply, () => pushPage('SupplySharingMyPublishEnt'), tip, '货源可能已经发布');
    }
    tip('提交成功');
    await addUsedAddresses([...form.installAddressList, ...form.offAddressList]);
    sendDeviceEvent('refrashMainSourceList');
    // Reset the user's lists: their scroll position or filter might hide the new source.
    if (!editedSourceId) remountPages('SupplySharingMyPublish', 'SupplySharingMyPublishEnt');
    goBack();
  }

  return (
    <View style={styles.page}>
      <ScrollView ref={scrollRef} keyboardShouldPersistTaps="handled">
        <View ref={contentRef}>
          {editedSourceId && form.reason ? <Text style={styles.reason}>{`审核未通过：${form.reason}`}</Text> : null}
          {form.sourceType === 2 ? (
            <Row label="货源类型" right={<Text style={styles.type}>公铁联运</Text>} style={fieldStyles.row} />
          ) : null}
          <View ref={createSectionRef('places')}>
            <AddressSection {...releaseForm} />
          </View>
          <View ref={createSectionRef('goods')}>
            <GoodsSection {...releaseForm} showsErrors={showsErrors} />
          </View>
          <View ref={createSectionRef('vehicles')}>
            <VehicleSection {...releaseForm} />
          </View>
          <View ref={createSectionRef('terms')}>
            <TermsSection {...releaseForm} canTakeDeposit={canTakeDeposit} />
          </View>
          <MoreSection {...releaseForm} />
          <View style={styles.bottomSpace} />
        </View>
      </ScrollView>
      <BottomSubmitBar title="发布" onSubmit={checkForm} />
      <ReleaseConfirmModal
        {...form}
        visible={isConfirming}
        changeReleaseVisible={() => setIsConfirming(false)}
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
const ExistingSourceForm = observer(function ExistingSourceForm({ id, isEdit }: { id: string; isEdit: boolean }) {
  const result = useServerData(api.supply.queryOrderSourceDetailById, { id });
  const currentEnterpriseId = useStore().userStore.enterpriseInfo.enterpriseId;
  const { enterpriseId: sourceEnterpriseId, enterpriseName } = result.data ?? {};
  // A message can open this page while the user is acting for another company. The source would then be saved for that
  // company.
  if (isEdit && currentEnterpriseId && sourceEnterpriseId && sourceEnterpriseId !== currentEnterpriseId) {
    const message = `此货源由${enterpriseName || '其他企业'}发布，请先切换到该企业`;
    return <PictureMessage picture="empty01" lines={message} style={styles.notice} />;
  }
  return (
    <Loaded result={result}>
      {(source) => <PublishSourceForm initialForm={toSourceForm(source)} editedSourceId={isEdit ? id : undefined} />}
    </Loaded>
  );
});

/** The form for publishing a cargo source, or for changing or copying an existing one. */
export function SupplySharingReleaseSource({ route: { params } }: ScreenProps<'SupplySharingReleaseSource'>) {
  const { id, type, sourceType } = params;
  if (id) return <ExistingSourceForm id={id} isEdit={type === 'edit'} />;
  return (
    <PublishSourceForm initialForm={createSourceForm(Number(sourceType) || 1, Boolean(settings.placeService.url))} />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  notice: { paddingVertical: px2dp(120) },
  reason: {
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.danger1,
    fontSize: px2dp(26),
    lineHeight: px2dp(36),
    color: Colors.danger4,
  },
  type: { fontSize: px2dp(30), color: Colors.text6 },
  bottomSpace: { height: px2dp(40) },
});
