import type { SVGProps } from 'react';

/** Browsers draw these elements themselves, much faster than through the library that phones need. */
export const Svg = (props: SVGProps<SVGSVGElement>) => (
  <svg {...props} style={{ flexShrink: 0, position: 'relative' }} />
);
export const G = (props: SVGProps<SVGGElement>) => <g {...props} />;
export const Path = (props: SVGProps<SVGPathElement>) => <path {...props} />;
