import { Component, type ReactNode } from 'react';

interface BlockBoundaryProps {
  fallback: ReactNode;
  children: ReactNode;
}

/** Keeps a block that can't be drawn from taking the conversation with it. */
export class BlockBoundary extends Component<BlockBoundaryProps, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override render() {
    return this.state.failed ? this.props.fallback : this.props.children;
  }
}
