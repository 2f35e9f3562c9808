/*
 * Shows the current scale with buttons to zoom out, zoom in and return to the fitted size. It
 * holds no state: each button reports the wanted zoom, and the parent sends back the new scale.
 */
import { Maximize2, Minus, Plus } from 'lucide-react';
import { Button } from '../../shell/kit/controls/Button';
import { useT } from '../../shell/language/useT';
import styles from './CircuitExplorer.module.css';
import { zoomIn, zoomOut } from './zoom';

export interface ZoomControlsProps {
  readonly scale: number;
  readonly fitted: boolean;
  /** Without a zoom, the diagram follows its box. */
  readonly onZoom: (zoom: number | undefined) => void;
}

export function ZoomControls({ scale, fitted, onZoom }: ZoomControlsProps) {
  const texts = useT().viz.circuit;
  // Both steps start from the scale on show, even a fitted one, so the first click leaves the fit
  // without a jump. The percentage is rounded for display only: a scale of 0.666 reads 67%, and
  // the next step still starts from 0.666.
  return (
    <div className={styles.zoom}>
      <Button icon variant="ghost" size="sm" tip={texts.zoomOut} onClick={() => onZoom(zoomOut(scale))}>
        <Minus />
      </Button>
      <output>{Math.round(scale * 100)}%</output>
      <Button icon variant="ghost" size="sm" tip={texts.zoomIn} onClick={() => onZoom(zoomIn(scale))}>
        <Plus />
      </Button>
      <Button icon variant="ghost" size="sm" tip={texts.fit} aria-pressed={fitted} onClick={() => onZoom(undefined)}>
        <Maximize2 />
      </Button>
    </div>
  );
}
