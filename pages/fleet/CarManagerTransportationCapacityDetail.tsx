import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { type ScreenProps, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { shareCapacity } from '@/business/vehicles/capacity';
import { openVideoPage } from '@/business/vehicles/openVideoPage';
import { LabelRows, LoadFailed, Text, useServerData } from '@/common';
import { Picture } from '@/images';

import { type FleetVehicle, plateOf } from './fleet';
import { card } from './parts/card';
import { DownloadImageTile } from './parts/DownloadImageTile';
import { FootButtons } from './parts/FootButtons';
import { PaperSection } from './parts/PaperSection';

type CapacityDriver = {
  driverName?: string;
  driverLicencePhotoFrontId?: string;
  driverLicencePhotoBackId?: string;
  frontPhotoId?: string;
  backPhotoId?: string;
  qualificationPhotoFrontId?: string;
  qualificationPhotoBackId?: string;
};
type Capacity = { drivers?: CapacityDriver[] | null } | null;
type VideoDevice = { equId: string; equNo?: string; equType?: number };

/** The video page expects the device type in the format that the device lists use. */
const typeText = (code?: number) => JSON.stringify({ code, name: `DVR${code}`, value: code });

async function watch({ id, deviceStatus, ...vehicle }: FleetVehicle) {
  if (deviceStatus === 2) return tip('无设备信息');
  if (deviceStatus === 0) return tip('设备已离线');
  const found = await requireData(api.fleet.getDeviceInfoByCarId<VideoDevice>({ carId: id }));
  if (!found.success) return tip(found.msg);
  const { equId, equNo, equType } = found.data;
  const started = await api.fleet.getRealTimeVideoByEquId({ id: equId });
  if (!started.success) return tip(started.msg);
  return openVideoPage({ id: equId, equNo, equType: typeText(equType), carNo: vehicle.carNo, status: 1 });
}

function DriverPapers({ driver }: { driver: CapacityDriver }) {
  const tile = (title: string, fileId?: string) => <DownloadImageTile isViewOnly title={title} fileId={fileId} />;
  const name = (
    <View style={styles.name}>
      <Picture name="iconDriverWhite" size={px2dp(28)} />
      <Text style={styles.nameText}>{driver.driverName}</Text>
    </View>
  );
  return (
    <>
      <PaperSection title="驾驶证" corner={name}>
        {tile('驾驶证主页', driver.driverLicencePhotoFrontId)}
        {tile('驾驶证主页背面', driver.driverLicencePhotoBackId)}
        {tile('驾驶证副页', driver.frontPhotoId)}
        {tile('驾驶证副页背面', driver.backPhotoId)}
      </PaperSection>
      <PaperSection title="从业资格证">
        {tile('从业资格证正面', driver.qualificationPhotoFrontId)}
        {tile('从业资格证背面', driver.qualificationPhotoBackId)}
      </PaperSection>
    </>
  );
}

/** Shows a vehicle with its drivers' documents. The user can share a web page about them through WeChat. */
export function CarManagerTransportationCapacityDetail({
  route,
}: ScreenProps<'CarManagerTransportationCapacityDetail'>) {
  const { item } = route.params;
  const capacity = useServerData(() => api.fleet.getCapacityInfo<Capacity>({ carId: item.id }), item.id);
  const plate = plateOf(item);
  return (
    <View style={styles.page}>
      <ScrollView>
        <View style={[card.box, styles.vehicle]}>
          <Text style={card.title}>{plate}</Text>
          <LabelRows
            placeholder="--"
            rows={[
              ['车辆类型', item.carTypes?.name],
              ['经营类型', item.coo?.name],
              ['挂车', item.trailerNo],
            ]}
          />
        </View>
        {capacity.failed && !capacity.data ? (
          <LoadFailed reason={capacity.failureReason} onRetry={capacity.reload} />
        ) : null}
        {capacity.data?.drivers?.map((driver, index) => (
          <DriverPapers key={`${driver.driverName}-${index}`} driver={driver} />
        ))}
      </ScrollView>
      <FootButtons
        buttons={[
          { text: '视频监控', onClick: () => watch(item) },
          { text: '一键分享', onClick: () => shareCapacity(item.id, plate) },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  vehicle: { marginBottom: px2dp(20) },
  name: {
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
  nameText: { fontSize: px2dp(26), color: Colors.text1 },
});
