/*
 * Shows the stack of library locations as a trail: buttons for earlier places, then the current
 * place as plain text. The labels come from `locationLabel`, so a location's own label wins over
 * that of its entry. It holds no state; each button calls the `popLocation` it was given, and the
 * trail follows once the caller passes a changed stack.
 */
import { Breadcrumb, Button, joinLabels } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import styles from './AssetLibraryBreadcrumb.module.css'
import { locationLabel } from './labels'
import type { AssetLibraryLocation } from './locations'

interface AssetLibraryBreadcrumbProps {
  readonly locationStack: readonly AssetLibraryLocation[]
  readonly popLocation: () => void
}

/** Where the person is in the library, with the way back. */
export function AssetLibraryBreadcrumb({ locationStack, popLocation }: AssetLibraryBreadcrumbProps) {
  const t = useTranslate()
  const [root] = locationStack
  const current = locationStack.at(-1)
  // An empty stack has neither root nor current place, so nothing is drawn.
  if (!root || !current) return null
  // Only from three locations on is there a place between root and current. With [root, A, B] the
  // trail reads "...", A, B; with [root, A] it reads root, A.
  const previous = locationStack.length > 2 ? locationStack.at(-2) : undefined
  const back = t('common.back')
  const step = (name: string, text: string, label?: string) => (
    <>
      <Breadcrumb.Item>
        <Button
          variant="plain"
          name={name}
          data-cy="asset-library-breadcrumb--back"
          aria-label={label}
          className={styles.link}
          onClick={popLocation}
        >
          {text}
        </Button>
      </Breadcrumb.Item>
      <Breadcrumb.Separator />
    </>
  )
  const stepBackTo = (name: string, location: AssetLibraryLocation) => {
    const label = locationLabel(t, location)
    return step(name, label, joinLabels(label, back))
  }
  return (
    <Breadcrumb aria-label={t('component.library.breadcrumb')} className={styles.block}>
      <Breadcrumb.List className={styles.list}>
        {previous ? step('backToLibrary', '...', back) : locationStack.length > 1 && stepBackTo('backToLibrary', root)}
        {previous && stepBackTo('backToLastSource', previous)}
        <Breadcrumb.Item>
          <Breadcrumb.Page>{locationLabel(t, current)}</Breadcrumb.Page>
        </Breadcrumb.Item>
      </Breadcrumb.List>
    </Breadcrumb>
  )
}
