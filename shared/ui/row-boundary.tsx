import { Component, type ReactNode } from 'react';

type RowBoundaryProps = { row: unknown; children: ReactNode };

/** A record that can't be drawn costs its own row, not the screen. Its next version gets another try. */
export class RowBoundary extends Component<RowBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override state = { hasFailed: false };

  override componentDidUpdate({ row }: RowBoundaryProps) {
    if (this.state.hasFailed && row !== this.props.row) this.setState({ hasFailed: false });
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
