import { View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { QVHeader } from '@/common';

import { DocumentsForm } from './parts/DocumentsForm';

/** The page for updating a vehicle's documents in the location service. */
export const CarManagerDrivingLicenseEditServer = ({
  route: { params },
}: ScreenProps<'CarManagerDrivingLicenseEditServer'>) => (
  <View style={{ flex: 1 }}>
    <QVHeader title={params.title} />
    <DocumentsForm
      carId={params.carId}
      carNo={params.carNo}
      kind={params.licenseType}
      onDone={() => goTo(params.routeFrom)}
    />
  </View>
);
