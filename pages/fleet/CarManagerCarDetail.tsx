/*
 * Draws one vehicle, taken from the route parameters, as a page with two tabs. A single hook call
 * supplies both the certificates and the insurance result, so changing tabs only changes which
 * half of it is drawn. The tab index also picks the footer: an update button on the first tab, and
 * on the second an application button that needs a loaded but empty list of policies.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goToByName, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Loaded, QVHeader, QVTabs } from '@/common';

import { plateOf } from './fleet';
import { FooterButtons } from './parts/FooterButtons';
import { useVehicleDocuments } from './parts/useVehicleDocuments';
import { VehicleDocumentSections } from './parts/VehicleDocumentSections';
import { VehicleInsurance } from './parts/VehicleInsurance';

/**
 * The order matters, because the page compares the tab index with 0 for certificates and with 1
 * for insurance.
 */
const tabs = [{ name: '证件信息' }, { name: '保险信息' }];

/** Shows a vehicle's certificates and insurance policies. */
export function CarManagerCarDetail({ route }: ScreenProps<'CarManagerCarDetail'>) {
  const { data: vehicle, type } = route.params;
  const [tabIndex, setTabIndex] = useState(0);
  // Everything except insuranceResult goes on to VehicleDocumentSections as props, so a field
  // added to the hook's result reaches that component too.
  const { insuranceResult, ...documents } = useVehicleDocuments(vehicle);
  const openUpdatePage = () => goToByName('CarEditImage', { carId: vehicle.id, carNo: plateOf(vehicle) });

  return (
    <View style={styles.page}>
      <QVHeader title="车辆详情" />
      <QVTabs list={tabs} current={tabIndex} onChange={(_, index) => setTabIndex(index)} />
      <View style={styles.content}>
        {tabIndex === 0 ? (
          <VehicleDocumentSections {...documents} kind={type} />
        ) : (
          <Loaded result={insuranceResult}>
            {(policies) => (
              <VehicleInsurance
                policies={policies.map((policy) => ({ ...policy, vehicleNo: policy.vin, carNo: plateOf(vehicle) }))}
              />
            )}
          </Loaded>
        )}
      </View>
      {tabIndex === 0 ? <FooterButtons buttons={[{ text: '更新资料', onClick: openUpdatePage }]} /> : null}
      {tabIndex === 1 && insuranceResult.data?.length === 0 ? (
        <FooterButtons buttons={[{ text: '保险申请', onClick: () => goToByName('FactoringApply') }]} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { flex: 1, backgroundColor: Colors.fill4 },
});
