import type { ComponentType } from 'react';
import type { ViewId } from '../store/views';

/** The page of each view. A page takes no arguments: it reads what it needs from the store. */
export const PAGES: Readonly<Partial<Record<ViewId, ComponentType>>> = {};
