import { goBack, type ScreenProps } from '@/app/navigation';

import { PapersForm } from './parts/PapersForm';

/** Renews the papers of a vehicle of the fleet; those that have expired stand out. */
export const CarEditImage = ({ route: { params } }: ScreenProps<'CarEditImage'>) => (
  <PapersForm carId={params.carId} kind="both" isRenewal onDone={goBack} />
);
