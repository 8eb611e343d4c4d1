import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { SlideLayer } from './SlideLayer';

type QVModalProps = {
  visible?: boolean;
  /** "view": over the screen that draws it; "modal": over the whole window. */
  type?: string;
  /** The user tapped beside the content. */
  onChange?: (isShown: boolean) => unknown;
  /** The phone's back key, while it is shown. */
  onRequestClose?: () => unknown;
  /** Without effect: the layer always slides, and always lets the screen shine through. */
  animationType?: string;
  transparent?: boolean;
  children?: ReactNode;
};

/** A dimmed layer for a sheet that the screen draws and places itself. */
export function QVModal(props: QVModalProps) {
  const { visible = false, type = 'view', onChange, onRequestClose, children } = props;
  // A tap beside the content hides it at once; the screen's next draw decides again.
  const [state, setState] = useState({ props, isShown: visible });
  if (state.props !== props) setState({ props, isShown: visible });

  function hide() {
    setState({ props, isShown: false });
    onChange?.(false);
  }
  if (type !== 'view' && type !== 'modal') return null;
  return (
    <SlideLayer
      visible={state.isShown}
      over={type === 'modal' ? 'window' : 'screen'}
      onBackdrop={hide}
      onBack={onRequestClose ?? hide}
      style={styles.content}
    >
      {children}
    </SlideLayer>
  );
}

const styles = StyleSheet.create({ content: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' } });
