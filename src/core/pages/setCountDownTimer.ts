import { after } from '#framework/Component'
import type { Label } from '#framework/Label'

/**
 * Counts down in a label, whose text has "{0}" for the seconds left, from one second after the start on. Ends
 * one second after showing 0, or with the label.
 */
export function setCountDownTimer(seconds: number, label: Label, text: string, onEnd: () => void): void {
  after(1000, label, () => {
    if (seconds < 0) {
      label.set({ text: '', hidden: true })
      onEnd()
    } else {
      label.set({ text: text.replace('{0}', String(seconds)), hidden: false })
      setCountDownTimer(seconds - 1, label, text, onEnd)
    }
  })
}
