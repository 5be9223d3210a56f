/*
 * Holds the two steps of a staff member's first sign-in and switches between them. `show` passes
 * the employee to the details form; when that form reports other accounts, `showDuplicate` fills
 * the second form, hides the first and changes the title.
 */
import { locale } from '#core/texts/locale'
import { widget } from '#framework/widget'
import { Container } from '#widgets/layout/containers'
import { branchManagerDetails } from './BranchManagerDetails'
import { branchManagerLocale } from './branchManagerLocale'
import { duplicateCustomerForm } from './DuplicateCustomerForm'
import type { ConfirmReply, NewEmployee } from './employee'
import { staffHeader } from './staffHeader'

const text = locale.getConfigs(branchManagerLocale)

/** The first sign-in of somebody on the staff: the insurer's record, or an account that the person has already. */
export class BranchManager extends Container {
  header = staffHeader(text.BRANCH_MANAGER_DETAILS_TITLE)
  branchManagerDetailForm = branchManagerDetails({ onDuplicate: reply => this.showDuplicate(reply) })
  duplicateFormView = duplicateCustomerForm({ hidden: true })

  override items = [this.header, this.branchManagerDetailForm, this.duplicateFormView]

  show(employee: NewEmployee): this {
    this.branchManagerDetailForm.show(employee)
    // Returned so that a caller can create the page and show the employee in one expression.
    return this
  }

  showDuplicate(reply: Partial<ConfirmReply>): void {
    // The employee comes from the first form, which keeps it from `show`, because the second needs
    // the person for its request and the record for its greeting.
    this.duplicateFormView.show(reply, this.branchManagerDetailForm.employee)
    this.duplicateFormView.hidden = false
    this.branchManagerDetailForm.hidden = true
    this.header.set({ title: text.QEV_DETAILCONFIRMATION })
  }
}

export const branchManager = widget('branchManager', BranchManager)
