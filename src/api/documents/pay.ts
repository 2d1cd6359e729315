import { graphql } from '../graphql';
import { userFlexPenaltiesFragment, userPenaltiesFragment } from './fragments';

export const penaltiesQuery = graphql(
  `
  query fetchPenalties($input: PenaltyFilterInput, $page: Int) {
    penalties(first: 30, page: $page, input: $input) {
      data {
        __typename
        ... on Penalty {
          id
          quantity
          deducted_from
          penalty_reason
          date
          quantity_unit
        }
        ... on FlexPenalty {
          id
          quantity
          deducted_from
          penalty_reason
          date
          quantity_unit
        }
      }
      pagination: paginatorInfo {
        currentPage
        hasMorePages
        total
      }
    }
  }
  `,
);

export const employeesPenaltiesQuery = graphql(
  `
  query fetchUsersPenalties($page: Int, $input: PenaltyFilterInput) {
    hrPenalties: users_penalties_by_role(first: 30, page: $page, input: $input) {
      data {
        ... on Penalty {
          __typename
          id
          quantity
          deducted_from
          penalty_reason
          canApply
          date
          apply_flag
          quantity_unit
          canEdit
          edited
          hasComplementaryPenalty
          employee {
            user {
              id
              name
              position {
                id
                name
              }
              profile_picture {
                path
              }
            }
          }
        }
        ... on FlexPenalty {
          __typename
          id
          quantity
          deducted_from
          penalty_reason
          canApply
          date
          apply_flag
          quantity_unit
          canEdit
          edited
          hasComplementaryPenalty
          employee {
            user {
              id
              name
              position {
                id
                name
              }
              profile_picture {
                path
              }
            }
          }
        }
      }
      pagination: paginatorInfo {
        currentPage
        hasMorePages
        total
      }
    }
  }
  `,
);

export const applyPenaltiesMutation = graphql(
  `
  mutation applyPenalties($id: ID) {
    switch_apply_flag(id: $id) {
      ...userPenalties
    }
  }
  `,
  [userPenaltiesFragment],
);

export const applyFlexPenaltiesMutation = graphql(
  `
  mutation applyFlexPenalties($id: ID) {
    switch_apply_flag_per_flex(id: $id) {
      ...userFlexPenalties
    }
  }
  `,
  [userFlexPenaltiesFragment],
);

export const editPenaltyMutation = graphql(
  `
  mutation editPenalty($input: EditPenaltyInput) {
    edit_penalty(input: $input) {
      ...userPenalties
    }
  }
  `,
  [userPenaltiesFragment],
);

export const editFlexPenaltyMutation = graphql(
  `
  mutation editPenalty($input: EditPenaltyInput) {
    edit_penalty_per_flex(input: $input) {
      ...userFlexPenalties
    }
  }
  `,
  [userFlexPenaltiesFragment],
);

export const GET_BONUS_OPTIONS = graphql(
  `
  query getBonusOptions($isBonus: Boolean!, $allowCostCenter: Boolean!) {
    employee: usersMenu(page_flag: "adjustments_bonuses_deductions") {
      id
      name
      emp_code
    }
    departments: companyDepartmentsMenu {
      id
      name
      parent_id
    }
    offices: companyOfficesMenu {
      id
      name
    }
    deduction_policies(first: 9999, page: 1) @skip(if: $isBonus) {
      data {
        id
        name
      }
    }
    bonus_policies(first: 9999, page: 1) @include(if: $isBonus) {
      data {
        id
        name
      }
    }
    cost_centers: cost_centers_menu(first: 9999) @include(if: $allowCostCenter) {
      data {
        id
        name
      }
    }
  }
  `,
);

export const upsertBonusMutation = graphql(
  `
  mutation upsertBonus(
    $bonusInput: BonusInput
    $deductionInput: DeductionInput
    $isBonus: Boolean!
  ) {
    upsert_bonus(input: $bonusInput) @include(if: $isBonus) {
      status
      message
    }
    upsert_deduction(input: $deductionInput) @skip(if: $isBonus) {
      status
      message
    }
  }
  `,
);

export const usersBonusQuery = graphql(
  `
  query fetchUsersBonus(
    $bonus_input: BonusesFilterInput
    $rows: Int!
    $page: Int
    $isBonus: Boolean!
    $deductions_input: DeductionsFilterInput
  ) {
    usersBonus: bonuses(first: $rows, page: $page, input: $bonus_input)
      @include(if: $isBonus) {
      data {
        id
        payroll_at
        month_year_payroll
        createdBy {
          id
          name
        }
        amount
        name
        value
        description
        payment_factor_id
        currency {
          id
          name
        }
        user {
          id
          name
          manager {
            id
          }
          copied_managers {
            id
          }
          office {
            id
            name
          }
          profile_picture {
            path
          }
        }
        payment_status
        created_at
        updated_at
        cost_center {
          id
          name
        }
        isCommission
        files {
          id
          path
        }
      }
      paginatorInfo {
        lastItem
        total
        perPage
        currentPage
        hasMorePages
        firstItem
        lastPage
      }
    }
    usersDeductions: deductions(
      first: $rows
      page: $page
      input: $deductions_input
    ) @skip(if: $isBonus) {
      data {
        id
        payroll_at
        month_year_payroll
        createdBy {
          id
          name
        }
        amount
        name
        value
        description
        payment_factor_id
        currency {
          id
          name
        }
        user {
          id
          name
          manager {
            id
          }
          copied_managers {
            id
          }
          office {
            id
            name
          }
        }
        payment_status
        created_at
        updated_at
        cost_center {
          id
          name
        }
        files {
          id
          path
        }
      }
      paginatorInfo {
        lastItem
        total
        perPage
        currentPage
        hasMorePages
        firstItem
        lastPage
      }
    }
  }
  `,
);

export const getMyBonusQuery = graphql(
  `
  query getMyBonus($isBonus: Boolean!) {
    profile {
      bonuses @include(if: $isBonus) {
        id
        name
        amount
        createdBy {
          id
          name
        }
        created_at
        description
        month_year_payroll
        payment_factor_id
        payment_status
        payroll_at
        updated_at
        value
        currency {
          id
          name
        }
        files {
          id
          path
        }
      }
      deductions @skip(if: $isBonus) {
        id
        name
        amount
        currency {
          id
          name
        }
        createdBy {
          id
          name
        }
        created_at
        description
        month_year_payroll
        payment_factor_id
        payment_status
        payroll_at
        updated_at
        value
        files {
          id
          path
        }
      }
    }
  }
  `,
);

export const deleteBonusMutation = graphql(
  `
  mutation deleteBonus($id: ID!, $isBonus: Boolean!) {
    delete_bonus(id: $id) @include(if: $isBonus) {
      status
      message
    }
    delete_deduction(id: $id) @skip(if: $isBonus) {
      status
      message
    }
  }
  `,
);

export const payrollQuery = graphql(
  `
  query weeklyPayroll(
    $first: Int
    $page: Int
    $user_id: ID
    $office_ids: [ID]
    $type: String
    $paid_at: String
    $currency_id: ID
    $status: String
    $department_id: ID
    $isExpected: Int
    $isExternal: Int
    $orderBy: [OrderByClause!]
  ) {
    payrollReport: payroll_v2(
      first: $first
      page: $page
      user_id: $user_id
      office_ids: $office_ids
      type: $type
      paid_at: $paid_at
      currency_id: $currency_id
      status: $status
      department_id: $department_id
      isExpected: $isExpected
      isExternal: $isExternal
      orderBy: $orderBy
    ) {
      data {
        user {
          id
          name
          user_type
        }
        base_salary
        allowances_amount: allowances
        bonuses_amount: bonuses
        overtime_amount: overtime
        extra_others: e_others
        penalties_amount: penalties
        social_amount: social
        medical_amount: medical
        taxes_amount: taxes
        deductible_others: d_others
        paid_at
        type
        status
        payable_amount: total
        details
        config_type: management_type
        currency {
          id
          symbol
        }
      }
    }
  }
  `,
);

export const userPayslipQuery = graphql(
  `
  query fetchUserPayslip($input: PaySlipInput) {
    usersPaySlip: my_pay_slip(input: $input) {
      user {
        id
        name
        department {
          id
          name
        }
        position {
          id
          name
        }
        office {
          id
          name
          address
          company {
            id
            name
          }
        }
      }
      base_salary
      allowances {
        name
        amount
      }
      bonuses {
        name
        amount
      }
      overtime
      claims {
        amount
        reason
      }
      gross_salary
      penalties {
        amount
        reason
      }
      social
      medical
      taxes
      deductions {
        name
        amount
      }
      deductibles {
        name
        amount
      }
      currency {
        id
        name
        symbol
      }
      net_salary
      date
      loans {
        name
        amount
        currencySymbol
      }
      installments {
        id
        currencySymbol
        loanName
        amount
      }
      taxSettlement {
        start: from
        end: to
        year
        value: amount
      }
      unpaid
    }
  }
  `,
);

export const myLoanRequestsQuery = graphql(
  `
  query fetchMyloansList(
    $page: Int
    $loanInput: LoanFilterPerMyProfile
    $input: MyLoanRequestFilter
    $skipRequests: Boolean!
  ) {
    getMyLoans(first: 10, page: $page, input: $loanInput)
      @include(if: $skipRequests) {
      data {
        id
        createdBy {
          id
          name
        }
        created_at
        name
        amount
        granted_on
        notes
        status {
          id
          status
        }
      }
      paginatorInfo {
        lastItem
        total
        perPage
        currentPage
        hasMorePages
        firstItem
        lastPage
      }
    }
    myLoanRequests(first: 10, page: $page, input: $input)
      @skip(if: $skipRequests) {
      data {
        id
        name
        amount
        created_at
        granted_on
        include_payroll
        notes
        installment_number: installments_number
        status
        currency_id
        installments {
          id
          amount
          payment_date
        }
      }
      paginatorInfo {
        lastItem
        total
        perPage
        currentPage
        hasMorePages
        firstItem
        lastPage
      }
    }
  }
  `,
);

export const fetchLoanRequestsQuery = graphql(
  `
  query fetchLoanRequests(
    $filters: LoanRequestFilter
    $perPage: Int!
    $page: Int!
  ) {
    loanRequests(first: $perPage, page: $page, input: $filters) {
      data {
        id
        employee {
          ... on Employee {
            user {
              id
              name
              copied_managers {
                id
              }
              manager {
                id
              }
            }
          }
          ... on FlexEmployee {
            user {
              id
              name
              copied_managers {
                id
              }
              manager {
                id
              }
            }
          }
        }
        status
        name
        amount
        notes
        canCancel
        canAccept
        canReject
        pendingAcceptors
        layerApproval {
          isApproved
          level
          acceptor {
            id
            name
          }
        }
        installments_number
        installments {
          id
          amount
          payment_date
        }
        starting_from
        granted_on
        include_payroll
        currency_id
      }
      paginatorInfo {
        count
        currentPage
        firstItem
        hasMorePages
        lastItem
        lastPage
        perPage
        total
      }
    }
    employees: usersMenu {
      id
      name
      emp_code
    }
  }
  `,
);

export const loansCurrencyQuery = graphql(
  `
  query fetchLoansCurrency {
    currencies {
      id
      name
    }
  }
  `,
);

export const loansUserSalaryConfigCurrencyQuery = graphql(
  `
  query fetchLoansUserSalaryConfigCurrency($user_id: ID, $date: Date) {
    relevant_user_salary_config(user_id: $user_id, date: $date) {
      salary_management_type
      userSalaryConfigDetail {
        currency {
          id
          name
        }
      }
    }
  }
  `,
);

export const requestLoanMutation = graphql(
  `
  mutation requestLoan($input: LoanRequestInput) {
    upsert_loan_request(input: $input) {
      ... on GeneralException {
        __typename
        message
      }
      ... on LoanRequest {
        __typename
        id
      }
    }
  }
  `,
);

export const acceptLoanRequestMutation = graphql(
  `
  mutation acceptLoanRequest($input: AcceptLoanRequestInput) {
    accept_loan_request(input: $input) {
      __typename
      ... on LoanRequest {
        id
      }
      ... on GeneralException {
        message
      }
    }
  }
  `,
);

export const rejectLoanRequestMutation = graphql(
  `
  mutation reject_loan($id: ID!) {
    reject_loan_request(id: $id) {
      ... on GeneralException {
        message
      }
      ... on LoanRequest {
        id
      }
    }
  }
  `,
);

export const cancleLoanRequestMutation = graphql(
  `
  mutation cancleLoan($id: ID!) {
    cancel_loan_request(id: $id) {
      status
      message
    }
  }
  `,
);

export const pettyCashesQuery = graphql(
  `
  query fetchPettyCashes($page: Int, $input: PettyCashFilterInput, $emp_id: ID) {
    petty_cashes(first: 20, page: $page, input: $input) {
      data {
        id
        emp_id
        employee_name
        category {
          id
          name
        }
        sub_category {
          id
          name
        }
        details
        transaction: type
        incurred_at: date
        created_at
        amount
        balance
        currency {
          id
          name
          symbol
        }
        files {
          id
          path
        }
      }
      paginatorInfo {
        currentPage
        hasMorePages
        total
      }
    }
    emp_current_balance: employee(id: $emp_id) {
      ... on FlexEmployee {
        get_total_employee_balance {
          balance
          currency_name
        }
      }
      ... on Employee {
        get_total_employee_balance {
          balance
          currency_name
        }
      }
    }
  }
  `,
);

export const addExpenseFormQuery = graphql(
  `
  query fetchAddExpenseFormQuery($office_id: ID) {
    categories(first: 9999) {
      data {
        id
        name
        sub_categories {
          id
          name
        }
      }
    }
    currencies(office_id: $office_id) {
      id
      name
    }
  }
  `,
);

export const upsertExpenseMutation = graphql(
  `
  mutation upsertPettyCashBalance($input: PettyCashInput) {
    add_or_update_petty_cash(input: $input) {
      id
    }
  }
  `,
);

export const deletePettyCashAttachmentFileMutation = graphql(
  `
  mutation deletePettyCashAttachmentFile($input: DeletePettyCashFileInput) {
    delete_petty_cash_file(input: $input) {
      id
      date
      details
      amount
      currency {
        id
      }
      category {
        id
      }
      sub_category {
        id
      }
      files {
        id
        path
      }
    }
  }
  `,
);
