import { after } from '#framework/Component'
import type { Label } from '#framework/Label'

/**
 * Counts down in a label, whose text has "{0}" for the seconds left, from one second after the start on. Ends
 * one second after showing 0, or with the label.
 */
export function setCountDownTimer(seconds: number, label: Label, text: string, onEnd: () => void): void {
  let left = seconds + 1
  const end = Date.now() + left * 1000
  const count = () => {
    // A phone doesn't count while the page is put away, for whoever looks into the mail. The seconds pass all the same.
    left = Math.min(left - 1, Math.round((end - Date.now()) / 1000))
    label.set({ text: left < 0 ? '' : text.replace('{0}', String(left)), hidden: left < 0 })
    if (left < 0) onEnd()
    else after(1000, label, count)
  }
  after(1000, label, count)
}
