/*
 * Draws a small ghost icon button that takes its tip from the current dictionary and hands clicks
 * to `onClose`.
 */
import { X } from 'lucide-react';
import { useT } from '../../language/useT';
import { Button } from '../controls/Button';

export function CloseButton({ onClose }: { readonly onClose: () => void }) {
  const { common } = useT();
  return (
    <Button icon variant="ghost" size="sm" tip={common.close} onClick={onClose}>
      <X />
    </Button>
  );
}
