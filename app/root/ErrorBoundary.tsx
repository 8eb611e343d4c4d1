import { Component, type ReactNode } from 'react';

import { retryScreens } from '@/app/navigation';
import { FallBackComponent } from '@/common/messages/FallBackComponent';

type Failure = { error: unknown } | null;

/** Keeps a drawing failure from taking the whole app down; reloading draws everything below afresh. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { failure: Failure }> {
  state = { failure: null as Failure };

  static getDerivedStateFromError = (error: unknown) => ({ failure: { error } });

  private reset = () => {
    retryScreens();
    this.setState({ failure: null });
  };

  render() {
    const { failure } = this.state;
    if (!failure) return this.props.children;
    return <FallBackComponent error={failure.error} resetErrorBoundary={this.reset} />;
  }
}
