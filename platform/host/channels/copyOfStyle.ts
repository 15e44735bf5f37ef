import { randomUUID } from 'node:crypto'
import type { Draft } from '../store/Draft'
import type { StoredStyle } from '../store/records'
import type { Store } from '../store/Store'

/** A copy that the person may edit, with files of its own. */
export async function copyOfStyle(store: Store, draft: Draft, style: StoredStyle): Promise<StoredStyle> {
  const id = randomUUID()
  await store.copyFiles({ style: style.id }, { style: id })
  const now = Date.now()
  return draft.putStyle({ ...style, id, pack: undefined, name: `${style.name} copy`, createdAt: now, updatedAt: now })
}
