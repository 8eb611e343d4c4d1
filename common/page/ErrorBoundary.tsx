import { Component, type ReactNode } from 'react';

import { FallBackComponent } from '../messages/FallBackComponent';

type Props = {
  /** Stands above the page that tells of the failure. */
  header?: ReactNode;
  children: ReactNode;
};
type Failure = { error: unknown } | null;

/** Keeps a drawing failure from taking more down than what is below; reloading draws that afresh. */
export class ErrorBoundary extends Component<Props, { failure: Failure }> {
  state = { failure: null as Failure };

  static getDerivedStateFromError = (error: unknown) => ({ failure: { error } });

  private reset = () => this.setState({ failure: null });

  render() {
    const { failure } = this.state;
    if (!failure) return this.props.children;
    return (
      <>
        {this.props.header}
        <FallBackComponent error={failure.error} resetErrorBoundary={this.reset} />
      </>
    );
  }
}
