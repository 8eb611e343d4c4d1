import { goBack, type ScreenProps, sendEvent } from '@/app/navigation';

import { PapersForm } from './parts/PapersForm';

function leave() {
  sendEvent('rCarlist');
  goBack();
}

/** The page for updating the documents of one of the fleet's vehicles. Expired documents are highlighted. */
export const CarEditImage = ({ route: { params } }: ScreenProps<'CarEditImage'>) => (
  <PapersForm carId={params.carId} kind="both" isRenewal onDone={leave} />
);
