import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, messageBox, type ScreenProps, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Loaded, mergeChanges, useServerData } from '@/common';

import { corrected, missingNumber, numbersOf, type SubmittedVehicle } from './licences';
import { FootButtons } from './parts/FootButtons';
import { LicenceSection } from './parts/LicenceSection';
import { usePhotoViewer } from './parts/usePhotoViewer';

type SubmittedProps = { id: string; vehicle: SubmittedVehicle };

const licencesOf = ({ carLicense, tcarLicense }: SubmittedVehicle) => JSON.stringify([carLicense, tcarLicense]);

function Licences({ id, vehicle }: SubmittedProps) {
  /** The licences that the manager has seen. A colleague may have renewed them since then. */
  const [read, setRead] = useState(vehicle);
  const { carLicense, tcarLicense } = read;
  const [car, setCar] = useState(() => numbersOf(carLicense));
  const [trailer, setTrailer] = useState(() => numbersOf(tcarLicense));
  const { look, viewer } = usePhotoViewer();
  /**
   * Runs `decide` if the manager has seen the latest licences. Otherwise shows the latest ones, and asks the manager to
   * check them.
   */
  function whenRead(decide: () => unknown) {
    if (licencesOf(vehicle) === licencesOf(read)) return decide();
    const numbers = (now: typeof vehicle.carLicense, first: typeof now, mine: typeof car) =>
      mergeChanges(numbersOf(now), { initialValues: numbersOf(first), formValues: mine });
    setCar(numbers(vehicle.carLicense, carLicense, car));
    setTrailer(numbers(vehicle.tcarLicense, tcarLicense, trailer));
    setRead(vehicle);
    messageBox({ title: '提示', text: '行驶证已更新，请重新核对', okText: '确定', isClickBg: false });
  }
  function approve() {
    const missing = missingNumber(car, trailer, tcarLicense);
    if (missing) return tip(missing);
    goTo('VehicleAuditSuccess', { carId: id, data: corrected(vehicle, car, trailer) });
  }
  const refuse = () => goTo('CarManagerDriverReviewRefuse', { routeFrom: 'CarManagerVehicleAuditList', id });

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled">
        <LicenceSection vehicle="牵引车" licence={carLicense} numbers={car} onChange={setCar} onLook={look} />
        {tcarLicense ? (
          <LicenceSection vehicle="挂车" licence={tcarLicense} numbers={trailer} onChange={setTrailer} onLook={look} />
        ) : null}
      </ScrollView>
      <FootButtons
        buttons={[
          { text: '拒绝', onClick: () => whenRead(refuse), isRefusal: true },
          { text: '通过', onClick: () => whenRead(approve) },
        ]}
      />
      {viewer}
    </>
  );
}

/** The page where a manager checks and corrects the licences of a vehicle that is to join the fleet. */
export function CarManagerVehicleAuditDetail({ route }: ScreenProps<'CarManagerVehicleAuditDetail'>) {
  const { id } = route.params;
  const answer = useServerData(() => api.fleet.getCarInfo<SubmittedVehicle | null>({ carId: id }), id);
  return (
    <View style={styles.page}>
      <Loaded result={answer}>{(vehicle) => <Licences key={id} id={id} vehicle={vehicle} />}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
