/*
 * Groups the button components in one object, used as `Button.Submit`.
 */
import { LongButton, LongSimpleButton } from './LongButton';
import { SendButton } from './SendButton';
import { Submit } from './Submit';

export const Button = { Submit, LongButton, LongSimpleButton, SendButton };
