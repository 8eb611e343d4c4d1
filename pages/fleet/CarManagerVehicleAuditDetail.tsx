import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';

import { corrected, numbersOf, type SubmittedVehicle } from './licences';
import { FootKeys } from './parts/FootKeys';
import { LicenceSection } from './parts/LicenceSection';
import { usePhotoViewer } from './parts/usePhotoViewer';

/** The licences of a vehicle that waits to join the fleet, to be compared and corrected. */
export function CarManagerVehicleAuditDetail({ route }: ScreenProps<'CarManagerVehicleAuditDetail'>) {
  const { id } = route.params;
  const [vehicle, setVehicle] = useState<SubmittedVehicle>();
  const [car, setCar] = useState(numbersOf());
  const [trailer, setTrailer] = useState(numbersOf());
  const { look, viewer } = usePhotoViewer();

  async function load() {
    const reply = await api.fleet.getCarInfo<SubmittedVehicle | null>({ carId: id });
    if (!reply.success || !reply.data) return undefined;
    setVehicle(reply.data);
    setCar(numbersOf(reply.data.carLicense));
    setTrailer(numbersOf(reply.data.tcarLicense));
    return reply.data;
  }
  useEffect(() => {
    void load();
    // The page is about one vehicle.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  async function approve() {
    if (vehicle) return goTo('VehicleAuditSuccess', { carId: id, data: corrected(vehicle, car, trailer) });
    // Nobody approves what he has not seen.
    if (!(await load())) tip('车辆信息加载失败，请重试');
  }
  const refuse = () => goTo('CarManagerDriverReviewRefuse', { routeFrom: 'CarManagerVehicleAuditList', id });

  return (
    <View style={styles.page}>
      <ScrollView>
        <LicenceSection vehicle="牵引车" licence={vehicle?.carLicense} numbers={car} onChange={setCar} onLook={look} />
        {vehicle?.tcarLicense ? (
          <LicenceSection
            vehicle="挂车"
            licence={vehicle.tcarLicense}
            numbers={trailer}
            onChange={setTrailer}
            onLook={look}
          />
        ) : null}
      </ScrollView>
      <FootKeys
        keys={[
          { text: '拒绝', onClick: refuse, isRefusal: true },
          { text: '通过', onClick: approve },
        ]}
      />
      {viewer}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
