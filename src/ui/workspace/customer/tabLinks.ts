import { useState } from 'react';
import { store } from '../../shell/store/useStore';
import type { CustomerTabId } from '../../shell/store/views';

/** Circuit starts with a search text, simulate with a dial-in number and search with the reference of a node. */
type LinkTarget = Extract<CustomerTabId, 'circuit' | 'simulate' | 'search'>;

export interface TabLinks {
  /** What the link that led to the current tab has brought; nothing when the user came by another way. */
  readonly carried: string | undefined;
  /** Gives the callback by which a view opens another tab and carries a value into it. */
  readonly linkTo: (target: LinkTarget) => (value: string) => void;
}

export function useTabLinks(tab: CustomerTabId): TabLinks {
  const [link, setLink] = useState<{ readonly target: LinkTarget; readonly value: string }>();
  // A link sets its value and its tab in one draw, so another tab means that the user has moved on.
  if (link && link.target !== tab) setLink(undefined);
  return {
    carried: link?.value,
    linkTo: (target) => (value) => {
      setLink({ target, value });
      store().setCustomerTab(target);
    },
  };
}
