import { api } from '@/app/api';
import { goBack, msg, pushPage, type ScreenProps } from '@/app/navigation';
import { ShareCardForm } from '@/business/cards';

function handleDone() {
  msg.emit('refreshShareRecord');
  goBack();
}

/** Lets another driver pay with this fuel card. */
export const AddOilAuthorize = ({ route }: ScreenProps<'AddOilAuthorize'>) => (
  <ShareCardForm
    card={route.params.cardData}
    shareCard={api.oil.ownerAuthorization}
    onDone={handleDone}
    openShareRecords={() => pushPage('OilCardShareRecord', route.params)}
  />
);
