import { Path, Svg } from './svg';

/** An outline, filled or drawn as a line, in the icon's colour unless it has one of its own. */
type Shape = { opacity?: number; color?: string } & ({ fill: string } | { line: string; width: number });

interface Drawing {
  /** Where the grid begins and its size; most begin at 0 0. */
  grid: readonly [x: number, y: number, width: number, height: number];
  shapes: readonly Shape[];
  color?: string;
  /** The edge of the box unless the caller gives one. */
  size?: number;
  /** Width and height of an icon that has only one size. */
  box?: readonly [width: number, height: number];
  /** The box is square although the grid is not. */
  square?: boolean;
}

export interface IconProps {
  color?: string;
  size?: number | string;
}

/** Where the grid is not square, the longer side exceeds the size by the difference. */
function boxOf({ grid: [, , width, height], size, box, square }: Drawing, wanted: IconProps['size']) {
  if (box) return box;
  const edge = Number(wanted ?? size);
  if (square) return [edge, edge] as const;
  return [edge + Math.max(width - height, 0), edge + Math.max(height - width, 0)] as const;
}

export function Icon({ drawing, color = drawing.color, size }: IconProps & { drawing: Drawing }) {
  const [width, height] = boxOf(drawing, size);

  return (
    <Svg width={width} height={height} viewBox={drawing.grid.join(' ')} fill="none" aria-hidden>
      {drawing.shapes.map((shape) =>
        'fill' in shape ? (
          <Path
            key={shape.fill}
            d={shape.fill}
            fill={shape.color ?? color}
            fillRule="evenodd"
            opacity={shape.opacity}
          />
        ) : (
          <Path
            key={`${shape.width} ${shape.line}`}
            d={shape.line}
            stroke={shape.color ?? color}
            strokeWidth={shape.width}
            strokeLinecap="round"
            strokeLinejoin="round"
            opacity={shape.opacity}
          />
        ),
      )}
    </Svg>
  );
}

/** Makes the component that draws it. An icon neither mirrors itself nor reacts to presses: its owner does. */
export function icon(drawing: Drawing) {
  return (props: IconProps) => <Icon drawing={drawing} {...props} />;
}
