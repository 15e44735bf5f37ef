/*
 * Keeps a path of entered places and shows the screen that belongs to the last one. The root holds
 * the path in its state and shares it through a context; screens compare their name with the
 * current entry, and the breadcrumb leads back along the path. Only the places after the initial
 * one are stored, so the path can't become empty. Screens and breadcrumb must be rendered inside
 * the root.
 */
import { Breadcrumb, isDocumentFocusIdle, Separator } from 'editor-kit/ui/design-system'
import {
  type ComponentType,
  createContext,
  Fragment,
  type ReactNode,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react'
import styles from './Navigator.module.css'

/** A place that one has entered. */
interface NavigatorEntry {
  /**
   * Chooses the screen: the one with the same name is shown. Entries for different groups may
   * share a name and differ in payload.
   */
  readonly name: string
  readonly label: string
  readonly payload?: { readonly sourceId: string; readonly group?: string }
}

interface Navigation {
  readonly stack: readonly NavigatorEntry[]
  readonly current: NavigatorEntry
  readonly push: (entry: NavigatorEntry) => void
  readonly pop: () => void
  readonly reset: () => void
  /** Leaves every place behind the one at this index. */
  readonly goTo: (index: number) => void
}

/**
 * Null stands for "no Navigator above", which useNavigator turns into an error.
 */
const NavigationContext = createContext<Navigation | null>(null)

export function useNavigator(): Navigation {
  const navigation = useContext(NavigationContext)
  if (!navigation) throw new Error('useNavigator must be used inside <Navigator>.')
  return navigation
}

interface NavigatorProps {
  readonly initialEntry: NavigatorEntry
  readonly children?: ReactNode
}

function NavigatorRoot({ initialEntry, children }: NavigatorProps) {
  const [entered, setEntered] = useState<readonly NavigatorEntry[]>([])
  // The initial entry is put in front at each render, so a new label for it shows at once without
  // touching the entered places.
  const stack = [initialEntry, ...entered]
  // Index 0 is the initial entry, so slicing the entered places at the index keeps just those up
  // to it: goTo(1) keeps one. A negative index counts as 0, as slice would otherwise count from
  // the end.
  const goTo = (index: number) => setEntered((places) => places.slice(0, Math.max(0, index)))
  const block = useRef<HTMLDivElement>(null)
  const depth = useRef(stack.length)
  useEffect(() => {
    // On the first run both lengths are equal, so opening the navigator doesn't take the focus;
    // only a change of depth goes on.
    if (depth.current === stack.length) return
    depth.current = stack.length
    // What was pressed is gone with the place that was left.
    if (isDocumentFocusIdle()) block.current?.focus({ preventScroll: true })
  }, [stack.length])
  const navigation: Navigation = {
    stack,
    current: stack.at(-1) ?? initialEntry,
    push: (entry) => setEntered((places) => [...places, entry]),
    // At the beginning there is nothing to drop, and the path stays as it is.
    pop: () => setEntered((places) => places.slice(0, -1)),
    reset: () => goTo(0),
    goTo,
  }
  return (
    <NavigationContext value={navigation}>
      <div ref={block} className={styles.block} tabIndex={-1}>
        {children}
      </div>
    </NavigationContext>
  )
}

interface ScreenProps {
  readonly name: string
  readonly component: ComponentType
}

/**
 * A screen that isn't current is unmounted, so state kept inside its content is lost when one
 * moves on.
 */
const Screen = ({ name, component: Content }: ScreenProps) =>
  useNavigator().current.name === name ? <Content /> : null

/** The way back: to the beginning, and to the place before. */
function NavigatorBreadcrumb(attributes: { readonly 'aria-label': string }) {
  const { stack, current, goTo } = useNavigator()
  if (stack.length === 1) return null
  const isDeep = stack.length > 2
  // With two places both conditions meet at index 0 and give one link. With four, the links are 0
  // and 2, and the first is shortened to dots.
  const links = [...stack.entries()].filter(([index]) => index === 0 || index === stack.length - 2)
  return (
    <>
      <Breadcrumb className={styles.breadcrumb} {...attributes}>
        <Breadcrumb.List>
          {links.map(([index, { name, label }]) => (
            <Fragment key={index}>
              <Breadcrumb.Item>
                <Breadcrumb.Link name={`navigator.breadcrumb.${name}`} ariaLabel={label} onClick={() => goTo(index)}>
                  {isDeep && index === 0 ? '...' : label}
                </Breadcrumb.Link>
              </Breadcrumb.Item>
              <Breadcrumb.Separator />
            </Fragment>
          ))}
          <Breadcrumb.Item>
            <Breadcrumb.Page>{current.label}</Breadcrumb.Page>
          </Breadcrumb.Item>
        </Breadcrumb.List>
      </Breadcrumb>
      <Separator />
    </>
  )
}

/** Places that lead into each other, with a way back. */
export const Navigator = Object.assign(NavigatorRoot, { Screen, Breadcrumb: NavigatorBreadcrumb })
