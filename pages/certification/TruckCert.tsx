import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { LoadFailed, Loading } from '@/common';

import { ContractTypePanel } from './parts/ContractTypePanel';
import { type Outcome, OutcomeView } from './parts/OutcomePage';
import { TruckCertForm } from './parts/TruckCertForm';
import { TruckCertStepBar } from './parts/TruckCertStepBar';
import { useVehicleRecord, type VehicleRecord } from './vehicleRecord';

/** Returns the message about a vehicle's certification, or undefined if there is nothing to report. */
function toOutcome(
  { certificationState, reason = '' }: VehicleRecord,
  deleteAndReapply: () => unknown,
): Outcome | undefined {
  const state = Number(certificationState);
  if (state === 1) {
    const text = '工作人员将在3个工作日内给予答复';
    return { picture: 'iconWaitingYellowLight', title: '车辆审核中', text };
  }
  if (state === 2) return { picture: 'iconBigSuccessGreen', title: '车辆已认证' };
  if (state !== 3) return;
  const buttons = [{ text: '重新认证', onClick: deleteAndReapply }];
  return { picture: 'iconBigFailureOrange', title: '车辆认证失败', text: `原因:${reason}`, buttons };
}

/** Lets an owner submit a truck's documents, follow the review, and then sign the truck's contract. */
export function TruckCert({ route }: ScreenProps<'TruckCert'>) {
  const { type, data } = route.params;
  const [isFormVisible, setIsFormVisible] = useState(type === 'add');
  const [vehicle, setVehicle, loadFailure] = useVehicleRecord(data);

  function showUnderReview() {
    setVehicle({ certificationState: 1, state: 0 });
    setIsFormVisible(false);
  }
  async function deleteAndReapply() {
    const reply = await api.supply.deleteCar({ carId: vehicle?.id });
    if (!reply.success) return tip(reply.msg);
    // Returning to the list closes every page for the deleted vehicle, even those further down the stack.
    goTo('CarOwnerTruckList', {});
    goTo('TruckCert', { type: 'add' });
  }

  const { certificationState, state, cooperationType } = vehicle ?? {};
  const needsContract = Number(certificationState) === 2 && [1, 2].includes(Number(state));
  if (cooperationType === '解约' || (!isFormVisible && needsContract)) {
    return (
      <ScrollView style={styles.page}>
        <TruckCertStepBar currentData={vehicle ?? {}} />
        <ContractTypePanel data={vehicle} />
      </ScrollView>
    );
  }
  if (isFormVisible) return <TruckCertForm onDone={showUnderReview} />;
  const outcome = vehicle && toOutcome(vehicle, deleteAndReapply);
  // Not every list includes the vehicle's certification state. If it is missing, the page has to load it first.
  const isCertificationUnknown = vehicle && vehicle === data && !certificationState;
  return (
    <View style={styles.page}>
      {vehicle && !isCertificationUnknown ? <TruckCertStepBar currentData={vehicle} /> : null}
      {outcome ? (
        <OutcomeView {...outcome} />
      ) : loadFailure ? (
        <LoadFailed {...loadFailure} />
      ) : isCertificationUnknown ? (
        <Loading />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
