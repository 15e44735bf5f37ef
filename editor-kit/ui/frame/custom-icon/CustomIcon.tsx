import { classNames } from 'basics/react'
import { Icon, ThemeContext } from 'editor-kit/ui/design-system'
import { useContext } from 'react'
import styles from './CustomIcon.module.css'

type IconSize = 'normal' | 'large'

/** The id of a symbol, the address of a picture, or a function that chooses one for a theme. */
export type CustomIconSource = string | ((context: { theme: 'light' | 'dark'; iconSize: string }) => string)

/** An icon that a host may have given in any of its forms. */
export function CustomIcon({
  customIcon,
  iconSize,
}: {
  readonly customIcon?: CustomIconSource
  readonly iconSize?: IconSize
}) {
  const { theme, scale } = useContext(ThemeContext)
  if (!customIcon) return null
  const size = iconSize ?? scale
  const source = typeof customIcon === 'function' ? customIcon({ theme, iconSize: size }) : customIcon
  if (source.startsWith('@')) return <Icon icon={source} iconSize={size === 'large' ? 'large' : 'normal'} />
  return (
    <span
      aria-hidden="true"
      className={classNames(styles.block, styles[size])}
      style={{ backgroundImage: `url(${JSON.stringify(source)})` }}
    />
  )
}
