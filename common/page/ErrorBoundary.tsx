import { Component, type ReactNode } from 'react';

import { FallBackComponent } from '../messages/FallBackComponent';

type ErrorBoundaryProps = {
  /** Shown above the error page. */
  header?: ReactNode;
  children: ReactNode;
};
type Failure = { error: unknown } | null;

/**
 * Catches render errors of its children, so that the rest of the app keeps working. The button on the error page
 * renders the children again.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { failure: Failure }> {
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
