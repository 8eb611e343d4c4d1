/*
 * Reports the result of one check on a vehicle, with attachments and a remark. The page first
 * loads which attachments the item needs and only then mounts the form, which keeps the user's
 * input. Submitting checks the attachments, sends the report to the endpoint for the user's role,
 * tells other pages to reload and goes back. If the route lacks the vehicle or the item, the user
 * is redirected to the page where both are selected.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeOlderAndOpen, goBack, pushPage, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { AnnexFields, type AnnexItem, toReportItems, useAnnexItems, warnIfItemsMissing } from '@/business/receipt';
import {
  BottomSubmitBar,
  listFrom,
  Loaded,
  Notice,
  QVHeader,
  QVTextArea,
  showFailure,
  Text,
  TruckPlateContext,
  useServerData,
  withProgress,
} from '@/common';
import { Redirect } from '@/common/page/Redirect';

import { type CheckFormData, type CheckItem, enterpriseMenuCode, type ReporterRole } from './checks';
import { ResultSelector } from './parts/ResultSelector';

type CheckProps = { configItem: CheckItem; formData: CheckFormData; fromType?: ReporterRole };

/**
 * The same picture limit applies to the attachment fields and to the album, so neither way of
 * adding pictures allows more than the other.
 */
const maxFiles = { pictures: 100, videos: 100 };

/**
 * `annexItems` are only the starting values of the form's state, so mount this component after
 * they have loaded. `CheckPage` ensures that by rendering it inside `Loaded`.
 */
function CheckForm({ annexItems, configItem, formData, fromType }: CheckProps & { annexItems: readonly AnnexItem[] }) {
  const { items, fieldProps } = useAnnexItems({ initialItems: annexItems });
  // Result 1 is preselected, so the form can be submitted without touching the selector. Result 2
  // makes the remark field appear.
  const [reportResult, setReportResult] = useState(1);
  const [remark, setRemark] = useState('');
  const { reportCycleOften, reportCycleSwitch } = configItem;

  // Each step depends on the one before: nothing is sent while attachments are missing, and the
  // page closes only after a success. After a failure the form stays open with everything the user
  // entered.
  async function submit() {
    if (warnIfItemsMissing(items)) return;
    // An undefined role would count as a company here. The exported component prevents that by
    // filling in 'driver'.
    const isDriver = fromType === 'driver';
    const report = {
      carNo: formData.carNo,
      carId: formData.carId,
      remark,
      configCode: isDriver ? 'vehicleReportDriver' : 'vehicleReportEnt',
      reportResult,
      vehicleReportConfigId: configItem.id,
      annexBusinessRelationList: toReportItems(items, 'id'),
    };
    // The endpoint and the `configCode` in the report both follow the role, so change them
    // together.
    const reply = await withProgress('提交中...', () =>
      isDriver
        ? api.vehicleConditionReport.addVehicleReport(report)
        : api.vehicleConditionReport.addVehicleReportEnterprise(report),
    );
    if (!reply.success) {
      // Opens the list for the same role as the form. The menu code is what makes that list show
      // the company's reports, so a driver's call leaves it out.
      const openReports = () => pushPage('VehicleConditionReportList', isDriver ? {} : { code: enterpriseMenuCode });
      return showFailure(reply, openReports, tip, '车况可能已经上报');
    }
    // Send the event before leaving: the page with the check items and the list of reports both
    // listen for it and reload their data.
    sendDeviceEvent('refrashList');
    tip('上报成功');
    goBack();
  }

  // The album is opened for the plate number of the vehicle being checked, and the route's name
  // tells it which page asked for the pictures.
  const openAlbum = () =>
    closeOlderAndOpen('WatermarkCameraHistoryRecordsCarNo', {
      carNo: formData.carNo,
      routerFrom: 'VehicleConditionReportMain',
      imgsLength: maxFiles.pictures,
    });

  // The reminder needs both an interval and a switch with code 1. With an interval of 7, it says
  // that a report is due every 7 days; an interval of 0 or none shows nothing.
  return (
    <>
      {reportCycleOften && reportCycleSwitch?.code === 1 ? (
        <Notice isHint text={`每隔${reportCycleOften}天需上报一次，未上报会标注逾期未报`} />
      ) : null}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {items.length ? (
          <View style={styles.card}>
            <TruckPlateContext value={formData.carNo}>
              <AnnexFields
                {...fieldProps}
                hasPictureSources
                onOpenAlbum={openAlbum}
                limits={maxFiles}
                verb="上传"
                uploadDirectory="app"
              />
            </TruckPlateContext>
          </View>
        ) : null}
        <View style={styles.card}>
          <ResultSelector result={reportResult} onSelect={setReportResult} />
          {reportResult === 2 ? (
            <QVTextArea
              accessibilityLabel="备注"
              placeholder="选填，输入备注"
              value={remark}
              onChangeText={setRemark}
              maxLength={200}
              showsRemaining
              containerStyle={styles.remark}
            />
          ) : null}
        </View>
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </>
  );
}

/**
 * The header is outside `Loaded`, so the plate number and the item's name are visible while the
 * attachments load or if loading fails.
 */
function CheckPage(props: CheckProps) {
  const { formData, configItem } = props;
  const { id } = configItem;
  const result = useServerData(listFrom(api.vehicleConditionReport.configItemList), { id });
  return (
    <View style={styles.page}>
      <QVHeader
        renderTitle={() => (
          <View style={styles.titleBox}>
            <Text style={styles.plate}>{formData.carNo}</Text>
            <Text numberOfLines={1} style={styles.name}>
              {configItem.configName}
            </Text>
          </View>
        )}
      />
      <Loaded result={result}>{(items) => <CheckForm annexItems={items} {...props} />}</Loaded>
    </View>
  );
}

/**
 * The form for reporting one vehicle check. If a menu opens it without a vehicle, the user first has to select the
 * vehicle and the item to check.
 */
export function VehicleConditionReportMain({ route }: ScreenProps<'VehicleConditionReportMain'>) {
  // Both values are required, because the form takes the plate number from one and the item's id
  // from the other. If just one is present, the user still has to select again.
  const { configItem, formData, fromType = 'driver' } = route.params;
  if (configItem && formData) return <CheckPage configItem={configItem} formData={formData} fromType={fromType} />;
  return <Redirect routeName="VehicleConditionReport" />;
}

/**
 * The title's width is limited, so a long item name is cut off in its single line instead of
 * running into the sides of the header.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  titleBox: { alignItems: 'center', maxWidth: '64%' },
  plate: { fontSize: px2dp(22), lineHeight: px2dp(30), color: Colors.text3 },
  name: { fontSize: px2dp(32), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  remark: { marginTop: px2dp(24), padding: px2dp(16), borderRadius: px2dp(12), backgroundColor: Colors.fill3 },
});
