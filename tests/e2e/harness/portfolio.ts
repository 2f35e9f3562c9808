/*
 * Fills a home's stores with computed customers and histories before the program starts. The
 * customer's number alone decides name, age, flags and counts, so equal arguments give the same
 * spread on each run. One sample export is written to disk, and the history entries point to it
 * while carrying figures of their own.
 */
import { join } from 'node:path';
import type { HistoryEntry } from '../../../src/core/history/record';
import type { CustomerProfile } from '../../../src/core/profiles/record';
import { sampleSnapshot } from '../../../src/snapshot/demo/samples';
import { customer, exportOf, lastExport } from '../../support/stores/customers';
import type { Home } from './home';
import { seedStores, writeExport } from './seed';

const TRADES = ['Bakkerij', 'Zorggroep', 'Notariaat', 'Transport', 'Gemeente', 'Advocaten', 'Drukkerij'];
const PLACES = ['De Linde', 'Meersdal', 'Zuiderpoort', 'Van Acker', 'Hoogland'];
const DAYS_BETWEEN_EXPORTS = 9;

/**
 * Stores that many customers, each with that many exports. By its number a customer is a favourite (every 4th), ended
 * on a partial export (every 5th) or is out of date (every 6th). All exports share one folder.
 */
export function seedPortfolio(home: Home, customers: number, exportsEach: number): CustomerProfile[] {
  const folder = join(home.documents, 'portfolio');
  // The entry that this answers is dropped, so the sample customer enters neither store.
  writeExport(folder, sampleSnapshot(customer('Sample')));
  const seeded = Array.from({ length: customers }, (_, index) => seededCustomer(index + 1, exportsEach, folder));
  const profiles = seeded.map(({ profile }) => profile);
  // Replaces all three store files, so anything seeded earlier in this home is lost.
  seedStores(home, { profiles, history: seeded.flatMap(({ history }) => history) });
  return profiles;
}

function seededCustomer(number: number, exports: number, folder: string) {
  const id = `customer-${number}`;
  // Seven trades and five places repeat as a pair after 35 customers; the number keeps names
  // distinct.
  const name = `${TRADES[number % TRADES.length]} ${PLACES[number % PLACES.length]} ${number}`;
  const partial = number % 5 === 0;
  // In days: customer 30 gets 40 + 7 + 0.03 = 47.03. The thousandths separate customers with equal
  // remainders, such as 1 and 24.
  const age = (number % 6 === 0 ? 40 : 0) + (number % 23) + number / 1000;
  const profile = customer(name, {
    id,
    tenantDomain: `tenant${number}.example`,
    favorite: number % 4 === 0,
    ...(exports > 0 && lastExport(age, partial ? 'partial' : 'success')),
  });
  // Runs from newest to oldest; the first entry has the age and outcome given to the profile.
  const history = Array.from({ length: exports }, (_, back): HistoryEntry => {
    const users = 40 + 10 * number - back;
    const counts = { users, assignedNumbers: users + 8, phoneNumbers: 2 * users, resourceAccounts: 8, gateways: 2 };
    return exportOf(
      id,
      age + back * DAYS_BETWEEN_EXPORTS,
      { ...counts, autoAttendants: 1 + (number % 4), callQueues: 2 + (number % 5), emergencyLocations: 3 },
      {
        customerName: name,
        partial: partial && back === 0,
        folder,
        jsonPath: join(folder, 'export.json'),
        health: { pass: 12 - (number % 9), warn: 4, fail: number % 9 },
      },
    );
  });
  return { profile, history };
}
