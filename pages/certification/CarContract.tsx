import { ScrollView, StyleSheet } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';

import { ContractTypePanel } from './parts/ContractTypePanel';
import { useVehicleRecord } from './vehicleRecord';

/** The page where a driver starts signing a vehicle's contract with a company. */
export function CarContract({ route }: ScreenProps<'CarContract'>) {
  const [vehicle] = useVehicleRecord(route.params.data);
  return (
    <ScrollView style={styles.page}>
      <ContractTypePanel data={vehicle} routerFrom={route.params.routerFrom} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
