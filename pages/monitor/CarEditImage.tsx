import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';

import { PapersForm } from './parts/PapersForm';

function leave() {
  sendDeviceEvent('rCarlist');
  goBack();
}

/** The page for updating the documents of one of the fleet's vehicles. Expired documents are highlighted. */
export const CarEditImage = ({ route: { params } }: ScreenProps<'CarEditImage'>) => (
  <PapersForm carId={params.carId} kind="both" isRenewal onDone={leave} />
);
