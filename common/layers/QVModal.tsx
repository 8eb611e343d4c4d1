import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { SlideLayer } from './SlideLayer';

type QVModalProps = {
  visible?: boolean;
  /** "view" covers only the page that renders it, "modal" the whole window. */
  type?: string;
  /** Called when the user taps outside the content. */
  onChange?: (isShown: boolean) => unknown;
  /** Called when the user presses the phone's back button while the layer is shown. */
  onRequestClose?: () => unknown;
  /**
   * `animationType` and `transparent` have no effect: the layer always slides in, and the page always shows through.
   */
  animationType?: string;
  transparent?: boolean;
  children?: ReactNode;
};

/** A dimmed layer for a sheet that the page renders and positions itself. */
export function QVModal(props: QVModalProps) {
  const { visible = false, type = 'view', onChange, onRequestClose, children } = props;
  // A tap outside the content hides the layer at once. When the page next renders, its `visible` applies again.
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
      covers={type === 'modal' ? 'window' : 'screen'}
      onBackdropPress={hide}
      onBack={onRequestClose ?? hide}
      style={styles.content}
    >
      {children}
    </SlideLayer>
  );
}

const styles = StyleSheet.create({ content: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' } });
