import { Component, type ReactNode } from 'react';

interface FailsAloneProps {
  children: ReactNode;
  /** What stands in its place; it is given the way to draw the content anew. */
  instead: (tryAgain: () => void) => ReactNode;
  /** What the content is about: it is drawn anew when that changes. */
  of?: unknown;
}

interface FailsAloneState {
  hasFailed: boolean;
  of: unknown;
}

/** Whatever the content fails at while it is drawn, it fails alone: what stands around it goes on. */
export class FailsAlone extends Component<FailsAloneProps, FailsAloneState> {
  override state: FailsAloneState = { hasFailed: false, of: this.props.of };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  static getDerivedStateFromProps = ({ of }: FailsAloneProps, state: FailsAloneState) =>
    of === state.of ? null : { hasFailed: false, of };

  override render() {
    const { children, instead } = this.props;
    return this.state.hasFailed ? instead(() => this.setState({ hasFailed: false })) : children;
  }
}
