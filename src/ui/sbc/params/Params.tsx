/*
 * Shows the parameters of an import on one page: a card for `haParams` on top, then the remaining
 * search results as one card per section. The search text is held here and reaches `paramSections`
 * a little late, so typing does not wait for the filter. Every row, in either kind of card,
 * reports its line through the same `onLine`.
 */
import { ShieldCheck } from 'lucide-react';
import { useDeferredValue, useMemo, useState } from 'react';
import { inChunks } from '../../../core/collections';
import type { SbcImport, SbcParam } from '../../../sbc/record';
import { SearchField } from '../../shell/kit/fields/SearchField';
import { Card } from '../../shell/kit/layout/cards/Card';
import { Page } from '../../shell/kit/layout/Page';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { useT } from '../../shell/language/useT';
import { ParamRow } from './ParamRow';
import styles from './Params.module.css';
import { paramSections } from './sections';

export interface ParamsProps {
  readonly result: SbcImport;
  readonly onLine: (line: number) => void;
}

/**
 * Shared by both kinds of card. In `HaCard` one such row holds two parameters, in `SectionCard`
 * just one.
 */
const ROW_HEIGHT = 30;

export function Params({ result, onLine }: ParamsProps) {
  const t = useT().sbc.params;
  const [search, setSearch] = useState('');
  // Lags behind `search` while React is busy; until both are equal again the page is marked
  // `aria-busy` and still shows the previous result.
  const applied = useDeferredValue(search);
  // Each list row holds two section cards, so three sections give two rows, the second with a
  // single card.
  const pairs = useMemo(() => inChunks(paramSections(result.params, applied), 2), [result, applied]);

  return (
    <Page aria-busy={search !== applied}>
      <HaCard params={result.haParams} onLine={onLine} />
      <div className={styles.search}>
        <SearchField value={search} onChange={setSearch} placeholder={t.search} />
      </div>
      {pairs.length === 0 ? (
        <p className="muted">{t.none}</p>
      ) : (
        <VirtualList items={pairs} rowHeight={280} overscan={3}>
          {(pair) => (
            <div className={styles.sections}>
              {pair.map(({ name, params }) => (
                <SectionCard key={name} name={name} params={params} onLine={onLine} />
              ))}
            </div>
          )}
        </VirtualList>
      )}
    </Page>
  );
}

interface CardProps extends Pick<ParamsProps, 'onLine'> {
  readonly params: readonly SbcParam[];
}

/**
 * Receives `haParams` whole, so the search never narrows this card, and it stays with a notice
 * when there are none.
 */
function HaCard({ params, onLine }: CardProps) {
  const t = useT().sbc.params;
  const pairs = useMemo(() => inChunks(params, 2), [params]);
  return (
    <Card className={styles.card}>
      <div className={styles.head}>
        <h2 className="section-title">
          <ShieldCheck size={16} className={styles.shield} />
          {t.ha}
        </h2>
        <p className={styles.hint}>{t.haHint}</p>
      </div>
      {params.length === 0 ? (
        <p className={styles.noHa}>{t.noHa}</p>
      ) : (
        <div className={styles.rows}>
          <VirtualList items={pairs} rowHeight={ROW_HEIGHT}>
            {(pair) => (
              <div className={styles.haPair}>
                {pair.map((param) => (
                  <ParamRow key={param.line} p={param} onLine={onLine} />
                ))}
              </div>
            )}
          </VirtualList>
        </div>
      )}
    </Card>
  );
}

/**
 * An empty `name` stands for parameters before the first section and gets a text instead of
 * brackets. The count covers the parameters left by the search, not the whole section.
 */
function SectionCard({ name, params, onLine }: CardProps & { readonly name: string }) {
  const t = useT().sbc.params;
  return (
    <Card className={styles.card}>
      <div className={styles.head}>
        <h2 className="section-title mono">{name ? `[${name}]` : t.noSection}</h2>
        <span className="faint">{t.count(params.length)}</span>
      </div>
      <div className={styles.rows}>
        <VirtualList items={params} rowHeight={ROW_HEIGHT}>
          {(param) => <ParamRow p={param} onLine={onLine} />}
        </VirtualList>
      </div>
    </Card>
  );
}
