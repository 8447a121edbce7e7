import { Component, type ErrorInfo, type ReactNode } from 'react';

interface CatchFailureProps {
  /** Begins the line in the error log. */
  name: string;
  /** A new value brings the children back. */
  resetKey?: unknown;
  renderFailure: (error: unknown, reset: () => void) => ReactNode;
  children?: ReactNode;
}

/** Draws its children until one of them fails while drawing. Only a class can catch that. */
export class CatchFailure extends Component<CatchFailureProps, { failure?: { error: unknown } }> {
  override state: { failure?: { error: unknown } } = {};

  static getDerivedStateFromError(error: unknown) {
    return { failure: { error } };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    console.error(`[${this.props.name}]`, error, componentStack);
  }

  override componentDidUpdate(before: CatchFailureProps, { failure }: CatchFailure['state']) {
    // A failure that the new key itself brought on stays: clearing it would fail again without end.
    if (failure && !Object.is(before.resetKey, this.props.resetKey)) this.reset();
  }

  reset = () => this.setState({ failure: undefined });

  override render() {
    const { failure } = this.state;
    return failure ? this.props.renderFailure(failure.error, this.reset) : this.props.children;
  }
}
