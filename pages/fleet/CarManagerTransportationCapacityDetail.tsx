/*
 * Shows the vehicle from the route parameters at once and loads the documents of its drivers
 * separately, so a failed load takes away only the driver sections. The vehicle and both buttons
 * remain. The video button goes through a chain of checks and requests that ends with a tip at the
 * first failure, and the share button passes on the vehicle's id and plate.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { type ScreenProps, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { shareVehicle } from '@/business/vehicles/capacity';
import { openVideoPage } from '@/business/vehicles/openVideoPage';
import { LabelRows, LoadFailed, Text, useServerData } from '@/common';
import { Picture } from '@/images';

import type { DriverWithDocuments } from './apiTypes';
import { type FleetVehicle, plateOf } from './fleet';
import { cardStyles } from './parts/cardStyles';
import { DocumentSection } from './parts/DocumentSection';
import { DownloadImageTile } from './parts/DownloadImageTile';
import { FooterButtons } from './parts/FooterButtons';

/** The video page expects the device type in the format that the device lists use. */
const toDeviceTypeJson = (code?: number) => JSON.stringify({ code, name: `DVR${code}`, value: code });

/**
 * The order matters, because the video request needs the device id that the first request returns.
 * The `id` taken from the parameter is the vehicle's, but the one given to the video page is the
 * device's.
 */
async function openVideo({ id, deviceStatus, ...vehicle }: FleetVehicle) {
  // These two states are already known, so they cost no request. Any other value, even a missing
  // one, goes on to ask the server.
  if (deviceStatus === 2) return tip('无设备信息');
  if (deviceStatus === 0) return tip('设备已离线');
  const deviceReply = await requireData(api.fleet.getDeviceInfoByCarId({ carId: id }));
  if (!deviceReply.success) return tip(deviceReply.msg);
  const { equId, equNo, equType } = deviceReply.data;
  // Only the success of this reply counts. Its data is not read, so unlike the request above it
  // needs no `requireData`.
  const videoReply = await api.fleet.getRealTimeVideoByEquId({ id: equId });
  if (!videoReply.success) return tip(videoReply.msg);
  // A device of type 2 is passed as {"code":2,"name":"DVR2","value":2}. The status is a fixed 1,
  // the code for online in the device lists.
  return openVideoPage({ id: equId, equNo, equType: toDeviceTypeJson(equType), carNo: vehicle.carNo, status: 1 });
}

/**
 * The badge with the driver's name is on the first section only, so the two sections must stay
 * together and in this order to show whose certificate it is.
 */
function DriverDocumentSections({ driver }: { driver: DriverWithDocuments }) {
  const renderTile = (title: string, fileId?: string) => <DownloadImageTile isViewOnly title={title} fileId={fileId} />;
  const driverBadge = (
    <View style={styles.driverBadge}>
      <Picture name="iconDriverWhite" size={px2dp(28)} />
      <Text style={styles.driverName}>{driver.driverName}</Text>
    </View>
  );
  return (
    <>
      <DocumentSection title="驾驶证" headerRight={driverBadge}>
        {renderTile('驾驶证主页', driver.driverLicencePhotoFrontId)}
        {renderTile('驾驶证主页背面', driver.driverLicencePhotoBackId)}
        {renderTile('驾驶证副页', driver.frontPhotoId)}
        {renderTile('驾驶证副页背面', driver.backPhotoId)}
      </DocumentSection>
      <DocumentSection title="从业资格证">
        {renderTile('从业资格证正面', driver.qualificationPhotoFrontId)}
        {renderTile('从业资格证背面', driver.qualificationPhotoBackId)}
      </DocumentSection>
    </>
  );
}

/** Shows a vehicle with its drivers' documents. The user can share a web page about them through WeChat. */
export function CarManagerTransportationCapacityDetail({
  route,
}: ScreenProps<'CarManagerTransportationCapacityDetail'>) {
  const { item } = route.params;
  const driversResult = useServerData(api.fleet.getCapacityInfo, { carId: item.id });
  const plate = plateOf(item);
  // `LoadFailed` appears only if there is no data at all, so drivers that were loaded earlier stay
  // visible when a reload fails. The keys include the index because names can be missing or
  // repeated: two drivers called A get A-0 and A-1.
  return (
    <View style={styles.page}>
      <ScrollView>
        <View style={[cardStyles.box, styles.vehicle]}>
          <Text style={cardStyles.title}>{plate}</Text>
          <LabelRows
            placeholder="--"
            rows={[
              ['车辆类型', item.carTypes?.name],
              ['经营类型', item.coo?.name],
              ['挂车', item.trailerNo],
            ]}
          />
        </View>
        {driversResult.failed && !driversResult.data ? (
          <LoadFailed reason={driversResult.failureReason} onRetry={driversResult.reload} />
        ) : null}
        {driversResult.data?.drivers?.map((driver, index) => (
          <DriverDocumentSections key={`${driver.driverName}-${index}`} driver={driver} />
        ))}
      </ScrollView>
      <FooterButtons
        buttons={[
          { text: '视频监控', onClick: () => openVideo(item) },
          { text: '一键分享', onClick: () => shareVehicle(item.id, plate) },
        ]}
      />
    </View>
  );
}

/**
 * The negative right margin moves the badge 30 to the right, and only its left corners are
 * rounded.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  vehicle: { marginBottom: px2dp(20) },
  driverBadge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    marginRight: px2dp(-30),
    paddingHorizontal: px2dp(20),
    paddingVertical: px2dp(8),
    borderTopLeftRadius: px2dp(24),
    borderBottomLeftRadius: px2dp(24),
    backgroundColor: Colors.primary4,
  },
  driverName: { fontSize: px2dp(26), color: Colors.text1 },
});
