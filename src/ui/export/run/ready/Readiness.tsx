/*
 * Tells the user, row by row, how far the requirements for an export are met. The answers come
 * from the store and the customer's profile, and each is turned into the props of a `Check`.
 * Nothing here is passed back, so a warning does not stop a start.
 */
import { FolderCheck, Globe, KeyRound, ShieldAlert, ShieldCheck, UserRound } from 'lucide-react';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { useT } from '../../../shell/language/useT';
import { useStore } from '../../../shell/store/useStore';
import { ownFailure } from '../phases';
import { Check } from './Check';

export function Readiness({ customer: { tenantId, tenantDomain } }: { readonly customer: CustomerProfile }) {
  const { exporting, shell } = useT();
  // Has three states: null while the module is still looked for, then true or false. Null counts
  // as `ok` below, but `pending` hides that behind the spinner.
  const installed = useStore((state) => state.moduleInstalled);
  const unchecked = useStore((state) => Boolean(state.moduleError));
  // Undefined before the settings exist and possibly empty after. Both give a warning and the text
  // for a folder that is not set.
  const folder = useStore((state) => state.settings?.defaultExportFolder);
  // Whether it can be written shows when an export starts. A failure that names the folder is about the folder.
  const folderFailed = useStore((state) => Boolean(folder && ownFailure(state)?.includes(folder)));
  const missing = unchecked ? shell.moduleUnchecked : exporting.notFoundSeeAbove;
  const moduleAnswer = installed ? exporting.installed : missing;
  return (
    <ul>
      <Check
        ok={installed !== false}
        pending={installed === null}
        icon={installed === false ? ShieldAlert : ShieldCheck}
        title={exporting.checkModule}
        detail={installed === null ? exporting.checking : moduleAnswer}
      />
      <Check icon={UserRound} title={exporting.checkAccount} detail={exporting.checkAccountDetail} />
      <Check
        ok={Boolean(folder) && !folderFailed}
        icon={FolderCheck}
        title={exporting.exportFolder}
        detail={folder || exporting.notSet}
        mono={Boolean(folder)}
      />
      {tenantId ? (
        <Check icon={KeyRound} title={exporting.tenantForced} detail={tenantId} mono />
      ) : (
        <Check icon={Globe} title={exporting.tenant} detail={tenantDomain || exporting.tenantAuto} />
      )}
    </ul>
  );
}
