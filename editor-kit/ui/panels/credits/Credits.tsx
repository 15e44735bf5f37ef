/*
 * Shows the credits dialog: logo, engine version, thanks and mascot, with a footer to close it or
 * visit the maker's page. It keeps no state of its own; the parent decides through show, and every
 * way of closing ends in onClose.
 */
import { makerAddresses } from 'editor-kit/engine'
import { engineVersion } from 'editor-kit/module'
import { Button, Dialog, OverlayPortal } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import styles from './Credits.module.css'
import { openAddress } from './openAddress'
import { Tobble } from './Tobble'
import { CreditsLogo, MakerLogo } from './WordMarks'

interface CreditsProps {
  /**
   * Also decides whether the mascot is mounted. Closing unmounts it, which stops its timer and
   * forgets the click, so it is at rest when the dialog opens again.
   */
  readonly show: boolean
  /**
   * Comes from the dialog, from the close button, or from the mascot three seconds after it was
   * clicked.
   */
  readonly onClose: () => void
}

/** Names the kit and its maker, and thanks the person. */
export function Credits({ show, onClose }: CreditsProps) {
  const t = useTranslate()
  return (
    <OverlayPortal>
      <Dialog
        show={show}
        aria-label={t('component.settingsPanel.credits')}
        onClose={onClose}
        footer={
          <Dialog.Footer>
            <Button name="credits-dialog-button-abort" aria-label={t('common.close')} onClick={onClose}>
              {t('common.close')}
            </Button>
            <Button
              name="zelvan-link"
              variant="plain"
              aria-label={t('component.credits.madeByZelvan')}
              onClick={() => openAddress(makerAddresses.maker)}
            >
              <span className={styles.maker}>
                {t('component.credits.madeBy')} <MakerLogo />
              </span>
            </Button>
          </Dialog.Footer>
        }
      >
        <div className={styles.block}>
          <header className={styles.header}>
            <div className={styles.text}>
              <CreditsLogo />
              <p className={styles.version}>{t('component.credits.version', { version: engineVersion })}</p>
              <p>{t('component.credits.thanks')}</p>
            </div>
            <div className={styles.mascot}>{show && <Tobble onTobblePissed={onClose} />}</div>
          </header>
        </div>
      </Dialog>
    </OverlayPortal>
  )
}
