import { goBack, type ScreenProps, sendEvent } from '@/app/navigation';

import { PapersForm } from './parts/PapersForm';

function leave() {
  sendEvent('rCarlist');
  goBack();
}

/** Renews the papers of a vehicle of the fleet; those that have expired stand out. */
export const CarEditImage = ({ route: { params } }: ScreenProps<'CarEditImage'>) => (
  <PapersForm carId={params.carId} kind="both" isRenewal onDone={leave} />
);
