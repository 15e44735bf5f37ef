import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import styles from './Editor.module.css'

/** Says to screen readers what the interface announces, also when it is the same text twice. */
export const LiveAnnouncer = observer(function LiveAnnouncer() {
  const { announcement } = useUserInterfaceStore().notices
  return (
    <div role="status" aria-live="polite" data-cy="live-announcer" className={styles.announcer}>
      {announcement && <span key={announcement.id}>{announcement.message}</span>}
    </div>
  )
})
