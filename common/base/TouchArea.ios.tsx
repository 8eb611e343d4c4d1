import { createContext, type Dispatch, type SetStateAction, useContext, useEffect, useState } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';

/** Changes the number of touch areas that the surrounding one contains. */
const InnerCountContext = createContext<Dispatch<SetStateAction<number>>>(() => {});

/**
 * A touch area whose buttons VoiceOver can reach. VoiceOver treats an accessible element as a whole, so a card with
 * buttons must not be accessible. Its texts are then read one by one, and a double tap on one of them taps the card.
 */
export function TouchArea({ children, ...props }: TouchableOpacityProps) {
  const [innerCount, setInnerCount] = useState(0);
  const changeOuterCount = useContext(InnerCountContext);
  const isTappable = Boolean(props.onPress) && !props.disabled && props.accessible !== false;
  // An area without a tap handler may contain a button, too.
  const isReachable = isTappable || innerCount > 0;
  useEffect(() => {
    if (!isReachable) return;
    changeOuterCount((count) => count + 1);
    return () => changeOuterCount((count) => count - 1);
  }, [isReachable, changeOuterCount]);
  return (
    <TouchableOpacity {...props} accessible={props.accessible !== false && innerCount === 0}>
      <InnerCountContext value={setInnerCount}>{children}</InnerCountContext>
    </TouchableOpacity>
  );
}
