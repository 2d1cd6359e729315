import { graphql } from '../graphql';

const presetFragment = graphql(
  `
  fragment preset on Preset {
    id
    name
    payment
    fixedSettings: employeeTimeRangeProfilePreset {
      allow_overtime
      overtime_limit
      overtime_cutoff
      min_overtime_cutoff
      max_overtime_limit
      min_work_hours
      overtime_factor
      overtime_hour_rate
    }
    details {
      type
      typeConfiguration {
        ... on SalaryConfiguration_TypeConfiguration_Fulltime {
          salary
          overtimeConfiguration {
            paymentFactor
            value
            factor
            periods {
              from
              to
              factor
            }
          }
        }
        ... on SalaryConfiguration_TypeConfiguration_Day {
          rpd
          overtimeConfiguration {
            paymentFactor
            value
            factor
            periods {
              from
              to
              factor
            }
          }
        }
        ... on SalaryConfiguration_TypeConfiguration_Hour {
          allHours
          hppl
          rpph
          periods {
            from
            to
            day
            rph
          }
          overtimeConfiguration {
            paymentFactor
            value
            factor
            periods {
              from
              to
              factor
            }
          }
        }
      }
      penaltyConfiguration {
        paymentFactor
        oneHour
        value
        monthDays
      }
      unpaidConfiguration {
        paymentFactor
        value
        monthDays
      }
      bonusConfiguration {
        paymentFactor
        value
        monthDays
        oneHour
      }
      allowanceConfiguration {
        id
        name
        paymentFactor
        value
        monthDays
        payableOn
        type
      }
      deductionConfiguration {
        id
        name
        paymentFactor
        value
        monthDays
      }
      taxDeduction
      socialDeduction
      medicalDeduction
      currency {
        id
        name
      }
      temp
      taxRegulation {
        typeId
        taxInfo
      }
    }
    workHourProfilePreset {
      restrict_work_hours
      apply_restrict_per
      set_minimum_work_hours
      minimum_work_hours
      penalty_factor
      deduct_from
      allow_overtime
      payment_factor
      total_hours
      calculate_overtime_after
      allow_overtime_monthly_limit
      overtime_monthly_limit
      allow_maximum_work_hours
      maximum_work_hours
      overtime_hour_rate
    }
  }
  `,
);

export const GET_EMPLOYEE_FORM_DATA = graphql(
  `
  query employeeForm($attendanceProfileDate: Date) {
    company_departments(first: 999) {
      data {
        id
        name
        parent_id
        manager {
          id
        }
      }
    }
    company_attendance_profiles(first: 999, archive: $attendanceProfileDate) {
      data {
        id
        name
        activeConfiguration {
          allow_locations_custom_override
          sign_out_locations_custom_override
          same_policies
        }
        activeWorkTiming {
          overtime_permissible
        }
        workdays
      }
    }
    companyPositionsMenu {
      id
      name
    }
    company_offices(first: 999, input: { is_workplace: 0 }) {
      data {
        id
        name
        defaultRegulation: regulationType {
          id
        }
        currencies: currenciesWithDefaultCurrency {
          id
          name
          defaultCurrencyOffice
        }
        country {
          id
        }
        payment_intervals
      }
    }
    company_leaves_breaks: PermissionLeavesBreakSettingsForMenu(first: 999) {
      data {
        id
        name
        applicable_type
        annualLeaveSetting {
          id
          allow_annual_leaves
          allowed_annual_leaves
          allowed_emergency_leaves
        }
        sickLeaveSetting {
          id
          allowed_sick_leaves
        }
        children {
          id
          name
          applicable_type
          annualLeaveSetting {
            id
            allow_annual_leaves
            allowed_annual_leaves
            allowed_emergency_leaves
          }
          sickLeaveSetting {
            id
            allowed_sick_leaves
          }
        }
        companyCustomLeave {
          id
          name
          allow_balance
        }
      }
    }
    managers: usersMenu(include_auth: true) {
      id
      name
      emp_code
    }
    work_groups_menu {
      id
      name
    }
    workTeams(first: 999, input: {}, menu: true) {
      data {
        id
        name
        workGroup {
          id
        }
      }
    }
    user: profile {
      availableAccessLevels {
        id
        name
      }
      company {
        allowancesOptions: allowances {
          value: id
          label: name
        }
        deductiblesOptions: deductibles {
          value: id
          label: name
        }
      }
    }
    monthOptions {
      value: id
      label: option
      type
    }
    regulation_types {
      id
      name
      taxInfos {
        id
        from
        to
        type
        country {
          currency_id
        }
        employee_insurance_percentage
        employer_insurance_percentage
        insurance_salary_percentage
        min_insurance_salary
        max_insurance_salary
      }
    }
    paymentFactors: payment_factors {
      value: id
      label: factor
      calculation
      deductible
      allowance
    }
    company_offices_workplaces: companyOfficesMenu {
      value: id
      label: name
    }
    workPlaces: locations_menu(first: 999) {
      data {
        id
        name
      }
    }
    presets: presets_menu(input: { type: both }) {
      ...preset
    }
    cost_centers: cost_centers_menu(first: 9999) {
      data {
        id
        name
      }
    }
    flex_work_groups_menu {
      id
      name
    }
    flexWorkTeams(first: 999, input: {}, menu: true) {
      data {
        id
        name
        flexWorkGroup {
          id
        }
      }
    }
    flex_Work_Day_Template_Menu {
      id
      name
    }
    getCompanySetting: getCompanySettingMenu {
      id
      probation_unit
      probation_value
      allow_linked_shifts
      time_limit
      request_configuration_settings {
        period_type
        request_limits
        request_type_id
        cutoff_time
      }
    }
    countries {
      id
      name
    }
    companyCustomFields(is_active: true) {
      id
      company_id
      name
      label
      customField {
        id
        name
        validation_rules
        description
      }
      is_required
      is_active
      order
      options
      description
      placeholder
      default_value
      apply_to
      position_ids
      department_ids
      office_ids
    }
  }
  `,
  [presetFragment],
);

export const createNewEmployeeSalaryMutation = graphql(
  `
  mutation createNewEmployeeSalary(
    $user_salary_config_input: SalaryConfiguration_Input
    $user_input: UserInput!
    $user_payment: UserPaymentInput
  ) {
    newEmployee: store_user_with_user_salary_config(
      input: {
        salaryConfiguration: $user_salary_config_input
        user_input: $user_input
        user_payment: $user_payment
      }
    ) {
      id
    }
  }
  `,
);

export const createNewFlexEmployeeSalaryMutation = graphql(
  `
  mutation createNewFlexEmployeeSalary(
    $flex_user_input: FlexUserInput!
    $flex_user_salary_config_input: SalaryConfiguration_Input!
    $user_payment: UserPaymentInput
  ) {
    newEmployee: store_flex_user_with_user_salary_config(
      input: {
        flex_user_input: $flex_user_input
        salaryConfiguration: $flex_user_salary_config_input
        user_payment: $user_payment
      }
    ) {
      user {
        id
      }
    }
  }
  `,
);
