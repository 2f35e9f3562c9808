/*
 * Runs once on load and wires up the tables, highlighting and links.
 */
import { bindTableFilters } from './filters';
import { bindHighlight } from './highlight';
import { bindLinks } from './links';
import { bindSort } from './sorting';

bindTableFilters('q-users', 'tbl-users', 'f-users-loc');
bindTableFilters('q-ra', 'tbl-ra');
bindTableFilters('q-pn', 'tbl-pn', 'f-pn-loc');
// An id without a table is skipped inside `bindSort`.
for (const table of ['tbl-users', 'tbl-ra', 'tbl-pn', 'tbl-routes', 'tbl-locs', 'tbl-diff']) bindSort(table);
bindHighlight();
bindLinks();
