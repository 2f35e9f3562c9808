/*
 * Wraps the shared Button as a ghost button that shows just an icon, with its tip below.
 */
import type { LucideIcon } from 'lucide-react';
import { Button, type ButtonProps } from '../../../shell/kit/controls/Button';

export interface ToolButtonProps extends Omit<ButtonProps, 'icon'> {
  readonly icon: LucideIcon;
  readonly tip: string;
}

/** A picture in the viewer's header bar. */
export function ToolButton({ icon: Icon, ...button }: ToolButtonProps) {
  // The caller's props are spread last, so they can override the variant and the tip side.
  return (
    <Button icon variant="ghost" tipSide="bottom" {...button}>
      <Icon />
    </Button>
  );
}
