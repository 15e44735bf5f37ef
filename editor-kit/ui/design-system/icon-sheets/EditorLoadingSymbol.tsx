const dotCount = 8
const flashSeconds = 1.05

/** The symbol itself rests: only where it is drawn does it move, and take time of every frame. */
const rest = '--zelvan-ep-rest'

const styles = `
.zelvan-ep-ring { transform-origin: 24px 24px; animation: var(${rest}, zelvan-ep-rotate 12s linear infinite) }
.zelvan-ep-dot { transform-box: fill-box; transform-origin: center; animation: var(${rest}, zelvan-ep-beacon ${flashSeconds}s linear infinite) }
@keyframes zelvan-ep-rotate { from { transform: rotate(0deg) } to { transform: rotate(360deg) } }
@keyframes zelvan-ep-beacon {
  0%, 100% { fill: var(--ozm-interactive-accent-default); opacity: 0; transform: scale(0.75) }
  10% { fill: var(--ozm-interactive-accent-default); opacity: 1; transform: scale(1.55) }
}`

/** The ring that turns while the editor loads: its dots flash one after the other, clockwise from the top. */
export function EditorLoadingSymbol() {
  return (
    <svg
      xmlns="http://www.w3.org/2000/svg"
      width={0}
      height={0}
      aria-hidden
      style={{ [rest]: 'none' } as React.CSSProperties}
    >
      <style>{styles}</style>
      <symbol id="@zelvan/EditorProgress" viewBox="0 0 48 48" width={192} height={192}>
        <g className="zelvan-ep-ring">
          {Array.from({ length: dotCount }, (_, dot) => {
            const angle = (dot / dotCount) * 2 * Math.PI - Math.PI / 2
            // A delay in the past: the ring is in full course from its first frame.
            const delay = (-flashSeconds * ((dotCount - dot) % dotCount)) / dotCount
            return (
              <circle
                key={dot}
                className="zelvan-ep-dot"
                cx={24 + 5.25 * Math.cos(angle)}
                cy={24 + 5.25 * Math.sin(angle)}
                r={0.75}
                style={{ animationDelay: `${delay}s` }}
              />
            )
          })}
        </g>
      </symbol>
    </svg>
  )
}
