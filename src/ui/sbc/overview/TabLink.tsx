import { ArrowRight } from 'lucide-react';
import { Button } from '../../shell/kit/controls/Button';

/** Leads from a block of the overview to the tab that has all of it. */
export function TabLink({ label, onClick }: { readonly label: string; readonly onClick: () => void }) {
  return (
    <Button variant="ghost" size="sm" onClick={onClick}>
      {label} <ArrowRight />
    </Button>
  );
}
