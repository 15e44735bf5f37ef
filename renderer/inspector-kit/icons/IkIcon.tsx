import { type IconPath, type IkIconName, ikIcons } from './ikIcons'

interface IkIconProps {
  readonly name: IkIconName
  readonly size?: number
}

/** An icon of the kit in the colour of the text around it; it says nothing to a screen reader. */
export function IkIcon({ name, size = 16 }: IkIconProps) {
  const paths: readonly IconPath[] = ikIcons[name]
  return (
    <svg className="ik-icon" width={size} height={size} viewBox="0 0 24 24" fill="none" aria-hidden="true">
      {paths.map(({ d, evenOdd }) => {
        const rule = evenOdd ? 'evenodd' : undefined
        return <path key={d} d={d} fill="currentColor" fillRule={rule} clipRule={rule} />
      })}
    </svg>
  )
}
