/*
 * Draws a labelled region whose items come from the order that the stores keep for this bar in the
 * current edit mode. The component reads the feature, the position, the scale and the order while
 * it renders, then hands the order to OrderedComponents with the normal and the experimental
 * builder. Position, scale and viewport only pick class names.
 */
import { classNames } from 'basics/react'
import { isSmallViewport, ThemeContext } from 'editor-kit/ui/design-system'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useContext } from 'react'
import { OrderedComponents } from '../../builders/OrderedComponents'
import { useFeature } from '../../permissions'
import { ExperimentalNavigationBarBuilder, NavigationBarBuilder } from '../builders/areaBuilders'
import { useAreaOrder } from '../useEditMode'
import styles from './NavigationBar.module.css'

/** The bar over the whole width of the editor. */
export const NavigationBar = observer(function NavigationBar() {
  const isEnabled = useFeature('zv.zelvan.navigation.bar')
  const { navigationBarPosition } = useUserInterfaceStore()
  const { scale } = useContext(ThemeContext)
  const t = useTranslate()
  const order = useAreaOrder('zv.zelvan.navigation.bar')
  const isSmall = isSmallViewport()
  // This stays below the hooks: React needs the same hooks in the same order at every render, also
  // when the feature is switched on or off in between.
  if (!isEnabled) return null
  return (
    // biome-ignore lint/a11y/useSemanticElements: the host's page decides what is a section of it
    <div
      className={classNames(styles.block, styles[navigationBarPosition], scale === 'modern' && styles.modern)}
      role="region"
      aria-label={t('component.navigationBar')}
      data-cy="navigation-bar"
      data-ozm-focus-region="navigationBar"
    >
      <div className={classNames(styles.scrollableContent, isSmall && styles.renderOptimizedSmallViewport)}>
        <OrderedComponents
          order={order}
          builder={NavigationBarBuilder}
          experimentalBuilder={ExperimentalNavigationBarBuilder}
        />
      </div>
    </div>
  )
})
