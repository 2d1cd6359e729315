/*
 * The two subscription queries and the types derived from them. The card's types come from the
 * current subscription alone, yet rows of the previous ones are drawn by the same card, so both
 * queries must select the same subscription fields.
 */
import { graphql, type ResultOf } from '@/api/graphql';

export const currentSubscription = graphql(`
  query payment_tracking_company_current_subscription {
    payment_tracking_company_current_subscription {
      id
      company {
        id
        name
      }
      from
      to
      packageName
      currentTier
      rpp
      period
      payments {
        id
        amount
        currencySymbol
        serial
        due_date
        status
      }
    }
  }
`);

/**
 * `page` may be left out, `first` may not. paginatorInfo tells where the page stands in the whole
 * list.
 */
export const previousSubscriptions = graphql(`
  query payment_tracking_company_previous_subscriptions($page: Int, $first: Int!) {
    payment_tracking_company_previous_subscriptions(page: $page, first: $first) {
      data {
        id
        company {
          id
          name
        }
        from
        to
        packageName
        currentTier
        rpp
        period
        payments {
          id
          amount
          currencySymbol
          serial
          due_date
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
  }
`);

/**
 * The answer is null for a company without a current subscription; the type is for use after that
 * check.
 */
export type CompanySubscription = NonNullable<
  ResultOf<typeof currentSubscription>['payment_tracking_company_current_subscription']
>;

/**
 * Both the list and its entries can be null, so each is stripped in turn.
 */
export type SubscriptionPayment = NonNullable<NonNullable<CompanySubscription['payments']>[number]>;
