import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';

import { DocumentsForm } from './parts/DocumentsForm';

function handleDone() {
  sendDeviceEvent('rCarlist');
  goBack();
}

/** The page for updating the documents of one of the fleet's vehicles. Expired documents are highlighted. */
export const CarEditImage = ({ route: { params } }: ScreenProps<'CarEditImage'>) => (
  <DocumentsForm carId={params.carId} carNo={params.carNo} kind="both" allowsPartialUpdate onDone={handleDone} />
);
