import { View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { QVHeader } from '@/common';

import { PapersForm } from './parts/PapersForm';

/** The page that updates the documents that the location service stores for a vehicle. */
export const CarManagerDrivingLicenseEditServer = ({
  route: { params },
}: ScreenProps<'CarManagerDrivingLicenseEditServer'>) => (
  <View style={{ flex: 1 }}>
    <QVHeader title={params.title} />
    <PapersForm carId={params.carId} kind={params.licenseType} onDone={() => goTo(params.routeFrom)} />
  </View>
);
