import { api } from '@/app/api';
import { goBack, msg, pushPage, type ScreenProps } from '@/app/navigation';
import { AuthorizeForm } from '@/business/cards';

function handleDone() {
  msg.emit('refreshShareRecord');
  goBack();
}

/** Lets another driver pay with this fuel card. */
export const AddOilAuthorize = ({ route }: ScreenProps<'AddOilAuthorize'>) => (
  <AuthorizeForm
    card={route.params.cardData}
    authorize={api.oil.ownerAuthorization}
    onDone={handleDone}
    openShareRecords={() => pushPage('OilCardShareRecord', route.params)}
  />
);
