import { createRoot } from 'react-dom/client';
import { APP_NAME } from '../core/constants';

const version = await window.api.getVersion();
const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <main style={{ fontFamily: 'system-ui', textAlign: 'center', marginTop: '40vh' }}>
      <h1>{APP_NAME}</h1>
      <p>{version}</p>
    </main>,
  );
}
