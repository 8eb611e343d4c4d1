/*
 * Connects the routed card, the sharing request and the share list to the common form, which calls
 * `handleDone` when it has finished.
 */
import { api } from '@/app/api';
import { goBack, msg, pushPage, type ScreenProps } from '@/app/navigation';
import { ShareCardForm } from '@/business/cards';

/**
 * Emits before closing, so the event goes out ahead of the navigation.
 */
function handleDone() {
  msg.emit('refreshShareRecord');
  goBack();
}

/** Lets a vehicle owner share their repair card with a driver. */
export const WlRepairShareAuthorize = ({ route }: ScreenProps<'WlRepairShareAuthorize'>) => (
  <ShareCardForm
    card={route.params.cardData}
    shareCard={api.repair.ownerAuthorization}
    onDone={handleDone}
    openShareRecords={() => pushPage('WlRepairShareRecord', route.params)}
    name="检修卡"
    purpose="检修"
  />
);
