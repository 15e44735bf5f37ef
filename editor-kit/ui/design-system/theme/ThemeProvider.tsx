import { classNames, useStableCallback } from 'basics/react'
import { type ReactNode, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { dress } from './dress'
import { loadInterfaceFont } from './loadInterfaceFont'
import { publicThemeElement } from './readTheme'
import styles from './Theme.module.css'
import { ThemeContext } from './ThemeContext'
import {
  brightnessOf,
  isTouchDevice,
  prefersDark,
  prefersMoreContrast,
  resolveTheme,
  type Scale,
  type ThemeSetting,
} from './themes'

interface ThemeProviderProps {
  readonly children?: ReactNode
  readonly theme?: ThemeSetting
  readonly scale?: Scale
  readonly className?: string
  /** Fades when theme or scale change, and is offered to the parts below. */
  readonly contextContainer?: HTMLElement | null
  /** Gets the classes that define the theme's variables. */
  readonly renderTarget?: HTMLElement | null
  /** Where the interface's files lie, ending in "/". */
  readonly assetPath?: string
  readonly onApply?: () => void
}

const transitionMs = 300

/** Puts theme and scale on the editor's elements, and tells the parts below which ones are in force. */
export function ThemeProvider({
  children,
  theme: setting = 'light',
  scale = 'normal',
  className,
  contextContainer,
  renderTarget,
  assetPath,
  onApply,
}: ThemeProviderProps) {
  const [theme, setTheme] = useState<'light' | 'dark'>('light')
  const announce = useStableCallback(onApply)

  useLayoutEffect(() => {
    let undress = () => {}
    const apply = () => {
      const concrete = resolveTheme(setting)
      setTheme(brightnessOf(concrete))
      if (renderTarget) {
        undress()
        undress = dress(renderTarget, concrete, scale, 'static', ...(isTouchDevice ? ['touch'] : []))
        const styled = publicThemeElement(contextContainer)
        // Whoever reads the theme's variables watches these.
        styled?.setAttribute('data-ozm-theme', concrete)
        styled?.setAttribute('data-ozm-scale', scale)
        styled?.setAttribute('data-ozm-touch', String(isTouchDevice))
      }
      announce?.()
    }
    apply()
    const isChosenHere = setting === 'system' || typeof setting === 'function'
    const preferences = isChosenHere ? [matchMedia(prefersDark), matchMedia(prefersMoreContrast)] : []
    for (const query of preferences) query.addEventListener('change', apply)
    return () => {
      for (const query of preferences) query.removeEventListener('change', apply)
      undress()
    }
  }, [setting, scale, renderTarget, contextContainer, announce])

  const isNew = useRef(true)
  useLayoutEffect(() => {
    // What is drawn for the first time has nothing to fade from.
    const hasChanged = !isNew.current
    isNew.current = false
    if (!contextContainer || !hasChanged) return
    const fading = classNames(styles.transition)
    contextContainer.classList.add(fading)
    const timer = setTimeout(() => contextContainer.classList.remove(fading), transitionMs)
    return () => clearTimeout(timer)
  }, [setting, scale, renderTarget, contextContainer])

  useEffect(() => (assetPath === undefined ? undefined : loadInterfaceFont(assetPath)), [assetPath])

  const context = useMemo(() => ({ theme, scale, container: contextContainer }), [theme, scale, contextContainer])
  return (
    <div className={classNames(styles.block, className)}>
      <ThemeContext value={context}>{children}</ThemeContext>
    </div>
  )
}

ThemeProvider.Context = ThemeContext
