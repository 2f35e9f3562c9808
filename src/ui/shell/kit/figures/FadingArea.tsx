import { useId } from 'react';
import { areaPath, type Point } from './chartGeometry';

export interface FadingAreaProps {
  readonly points: readonly Point[];
  readonly floor: number;
  /** At the top; nothing is left of it at the floor. */
  readonly opacity: number;
  readonly className: string | undefined;
}

/** The accent-coloured area under a chart's line. */
export function FadingArea({ points, floor, opacity, className }: FadingAreaProps) {
  const id = useId();
  return (
    <>
      <linearGradient id={id} x2={0} y2={1}>
        <stop stopColor="var(--accent)" stopOpacity={opacity} />
        <stop stopColor="var(--accent)" stopOpacity={0} offset={1} />
      </linearGradient>
      <path className={className} d={areaPath(points, floor)} fill={`url(#${id})`} />
    </>
  );
}
